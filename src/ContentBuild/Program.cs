using Velduran.ContentBuild;

if (args.Length != 2)
{
    Console.Error.WriteLine("usage: ContentBuild <folder of sources> <folder to build into>");
    return 2;
}
var build = new Build(sources: args[0], target: args[1]);
return build.Run(
[
    .. SoundStep.Jobs(build.Sources),
    .. TablesStep.Jobs(build.Sources),
]) ? 0 : 1;
