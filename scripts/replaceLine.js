/** A config plugin that replaces a line of a generated file, and stops the build if there is no such line. */
module.exports = (withFile, line, replacement) => (config) =>
  withFile(config, (project) => {
    const { contents } = project.modResults;
    if (!line.test(contents)) throw new Error(`${withFile.name} finds no line like ${line}`);
    project.modResults.contents = contents.replace(line, replacement);
    return project;
  });
