/*
 * Collects the jobs of all steps and runs them; the exit code is 0 when everything is up to date,
 * 1 after errors and 2 for wrong arguments.
 */
using Velduran.ContentBuild;

if (args.Length != 2)
{
    Console.Error.WriteLine("usage: ContentBuild <folder of sources> <folder to build into>");
    return 2;
}
var build = new Build(sources: args[0], target: args[1]);
try
{
    // The list is filled before Run starts, so a ContentError from listing the jobs ends in the
    // catch below.
    return build.Run(
    [
        .. ArtStep.Jobs(build.Sources),
        .. SoundStep.Jobs(build.Sources),
        .. TablesStep.Jobs(build.Sources),
        .. FontStep.Jobs(),
        .. IconStep.Jobs(build.Sources),
    ]) ? 0 : 1;
}
catch (ContentError error)
{
    Console.Error.WriteLine($"content error: {error.Message}");
    return 1;
}
