// Makes a zip for each desktop system that a friend can unpack and start with a double click: dotnet run package.cs
using System.Buffers.Binary;
using System.Diagnostics;
using System.IO.Compression;
using System.Xml.Linq;

const string Project = "src/Velduran", Results = "artifacts/package";
const int MayRead = 0b110_100_100, MayStart = 0b111_101_101, IsFile = 0b1000 << 12, RightsInZip = 16;

Directory.CreateDirectory(Results);
string version = XDocument.Load("Directory.Build.props").Descendants("Version").Single().Value;
Pack("win-x64", "windows", program: "Velduran/Velduran.exe");
Pack("linux-x64", "linux", program: "Velduran/Velduran");
Pack("osx-arm64", "mac", program: "Velduran.app/Contents/MacOS/Velduran");

void Pack(string system, string name, string program)
{
    string built = $"{Results}/{name}", file = $"{Results}/Velduran-{name}.zip", folder = Path.GetDirectoryName(program)!.Replace('\\', '/');
    // A run that was cut off leaves half-written files, which the next one would take for whole ones.
    foreach (string rest in new[] { built, $"artifacts/obj/Velduran/release_{system}/R2R" })
        if (Directory.Exists(rest)) Directory.Delete(rest, recursive: true);
    Publish(system, built);

    File.Delete(file);
    using (ZipArchive zip = ZipFile.Open(file, ZipArchiveMode.Create))
    {
        foreach (string path in Directory.EnumerateFiles(built, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
            if (!path.EndsWith(".pdb", StringComparison.Ordinal)) Put(zip, path, $"{folder}/{Path.GetRelativePath(built, path).Replace('\\', '/')}");
        if (name == "mac")
        {
            Put(zip, "artifacts/content/icon.icns", "Velduran.app/Contents/Resources/Velduran.icns");
            File.WriteAllText($"{built}/Info.plist", DescribeToMac());
            Put(zip, $"{built}/Info.plist", "Velduran.app/Contents/Info.plist");
        }
    }
    SayThatRightsCount(file);
    Directory.Delete(built, recursive: true);
    Console.WriteLine($"{file}, {new FileInfo(file).Length >> 20} MB");

    void Put(ZipArchive zip, string path, string place) =>
        zip.CreateEntryFromFile(path, place).ExternalAttributes = (IsFile | (place == program ? MayStart : MayRead)) << RightsInZip;
}

string DescribeToMac() => $"""
    <?xml version="1.0" encoding="UTF-8"?>
    <!DOCTYPE plist PUBLIC "-//Apple//DTD PLIST 1.0//EN" "http://www.apple.com/DTDs/PropertyList-1.0.dtd">
    <plist version="1.0">
    <dict>
      <key>CFBundleName</key><string>Velduran</string>
      <key>CFBundleIdentifier</key><string>velduran</string>
      <key>CFBundleExecutable</key><string>Velduran</string>
      <key>CFBundleIconFile</key><string>Velduran</string>
      <key>CFBundlePackageType</key><string>APPL</string>
      <key>CFBundleVersion</key><string>{version}</string>
      <key>CFBundleShortVersionString</key><string>{version}</string>
      <key>LSApplicationCategoryType</key><string>public.app-category.games</string>
      <key>NSHighResolutionCapable</key><true/>
    </dict>
    </plist>
    """;

// A zip from Windows says so, and then the other systems do not look at the rights that it holds.
static void SayThatRightsCount(string file)
{
    const int End = 22, Entry = 46;
    const byte Unix = 3;
    byte[] zip = File.ReadAllBytes(file);
    ReadOnlySpan<byte> end = zip.AsSpan(^End..);
    int place = BinaryPrimitives.ReadInt32LittleEndian(end[16..]);
    for (int left = BinaryPrimitives.ReadUInt16LittleEndian(end[10..]); left > 0; left--)
    {
        zip[place + 5] = Unix;
        place += Entry + Length(28) + Length(30) + Length(32);
    }
    File.WriteAllBytes(file, zip);

    int Length(int field) => BinaryPrimitives.ReadUInt16LittleEndian(zip.AsSpan(place + field));
}

static void Publish(string system, string folder)
{
    // The game opens in half the time when it is compiled already. .NET itself comes so: doing it again together with the game takes minutes.
    string[] arguments = ["publish", Project, "--runtime", system, "--self-contained", "--output", folder, "-v", "quiet",
        "-p:PublishSingleFile=true", "-p:EnableCompressionInSingleFile=true", "-p:PublishReadyToRun=true", "-p:PublishReadyToRunComposite=false", "-p:RunAnalyzers=false"];
    using Process dotnet = Process.Start("dotnet", arguments);
    dotnet.WaitForExit();
    if (dotnet.ExitCode != 0) throw new InvalidOperationException($"The game for {system} could not be built.");
}
