using Velduran.ContentBuild;

if (args.Length != 2)
{
    Console.Error.WriteLine("usage: ContentBuild <folder of sources> <folder to build into>");
    return 2;
}
var build = new Build(sources: args[0], target: args[1]);
return build.Run([
    .. Fonts.Jobs(),
]) ? 0 : 1;
