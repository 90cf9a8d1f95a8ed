/** Tells the game which files its code is in, so that it can fetch them before they are needed. */
import type { Plugin } from 'vite';

const LIST = 'code/index.json';

export const codeList: Plugin = {
  name: 'code-list',
  /** While the game is being developed, its code is no such files. */
  configureServer({ middlewares }) {
    middlewares.use(`/${LIST}`, (_request, response) => response.end('[]'));
  },
  generateBundle(_options, bundle) {
    const chunks = new Map(
      Object.values(bundle).flatMap((file) => (file.type === 'chunk' ? [[file.fileName, file]] : [])),
    );
    const page = [...chunks.values()].find(({ facadeModuleId }) => facadeModuleId?.endsWith('/index.html'));
    const files = new Set(page ? [page.fileName] : []);
    // The set grows as it is gone through.
    for (const file of files) {
      const { imports = [], dynamicImports = [] } = chunks.get(file) ?? {};
      for (const needed of [...imports, ...dynamicImports]) files.add(needed);
    }
    this.emitFile({ type: 'asset', fileName: LIST, source: JSON.stringify([...files]) });
  },
};
