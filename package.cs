// Makes a zip for each desktop system that a friend can unpack and start with a double click: dotnet run package.cs
using System.Buffers.Binary;
using System.Diagnostics;
using System.IO.Compression;
using System.Text;
using System.Xml.Linq;

const string Project = "src/Velduran", Results = "artifacts/package";
const string Guide = "Read me - Leia-me.txt", LeastMac = "14.0"; // of .NET
// Unix rights for owner, group and others: 0644 to read, 0755 to start. A zip keeps them in the
// upper 16 bits of an entry's external attributes, beside the mark of a regular file: the program
// gets 0x8000 | 0x1ED = 0x81ED, shifted to 0x81ED0000.
const int MayRead = 0b110_100_100, MayStart = 0b111_101_101, IsFile = 0b1000 << 12, RightsInZip = 16;

Directory.CreateDirectory(Results);
// Paths are relative, so the script must run from the folder with Directory.Build.props. Single
// throws before anything is built unless there is exactly one Version element.
string version = XDocument.Load("Directory.Build.props").Descendants("Version").Single().Value;
Pack("win-x64", "windows", program: "Velduran/Velduran.exe");
Pack("linux-x64", "linux", program: "Velduran/Velduran");
Pack("osx-arm64", "mac", program: "Velduran.app/Contents/MacOS/Velduran");

void Pack(string system, string name, string program)
{
    // The program's place in the zip also gives the folder for the files published with it, on the
    // Mac Velduran.app/Contents/MacOS. GetDirectoryName answers with backslashes on Windows, but
    // zip entries need forward slashes.
    string built = $"{Results}/{name}", file = $"{Results}/Velduran-{name}.zip", folder = Path.GetDirectoryName(program)!.Replace('\\', '/');
    // A run that was cut off leaves half-written files, which the next one would take for whole ones.
    foreach (string rest in new[] { built, $"artifacts/obj/Velduran/release_{system}/R2R" })
        if (Directory.Exists(rest)) Directory.Delete(rest, recursive: true);
    Publish(system, built);
    if (name == "windows") NameProgram($"{built}/Velduran.exe");

    // ZipArchiveMode.Create refuses a file that exists already. The old zip goes only now, so a
    // failed build leaves it in place.
    File.Delete(file);
    using (ZipArchive zip = ZipFile.Open(file, ZipArchiveMode.Create))
    {
        // Sorting completes the list before the guide and Info.plist are written into the same
        // folder, so neither is packed twice.
        foreach (string path in Directory.EnumerateFiles(built, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
            if (!path.EndsWith(".pdb", StringComparison.Ordinal)) Put(zip, path, $"{folder}/{Path.GetRelativePath(built, path).Replace('\\', '/')}");
        File.WriteAllText($"{built}/{Guide}", HowToStart(name).ReplaceLineEndings("\r\n"), Encoding.UTF8); // old editors need both to read it
        Put(zip, $"{built}/{Guide}", name == "mac" ? Guide : $"{folder}/{Guide}");
        if (name == "mac")
        {
            Put(zip, "artifacts/content/icon.icns", "Velduran.app/Contents/Resources/Velduran.icns");
            File.WriteAllText($"{built}/Info.plist", DescribeToMac());
            Put(zip, $"{built}/Info.plist", "Velduran.app/Contents/Info.plist");
        }
    }
    // Only when the using block has closed the archive does the file hold its central directory,
    // which this call changes.
    SayThatRightsCount(file);
    Directory.Delete(built, recursive: true);
    Console.WriteLine($"{file}, {new FileInfo(file).Length >> 20} MB");

    // Replaces the rights taken from the file on disk, which depend on the system that packs. Only
    // an entry whose place equals program, letter for letter, may be started.
    void Put(ZipArchive zip, string path, string place) =>
        zip.CreateEntryFromFile(path, place).ExternalAttributes = (IsFile | (place == program ? MayStart : MayRead)) << RightsInZip;
}

// Whoever gets the zip never sees the README.
static string HowToStart(string system) => system switch
{
    "windows" => """
        Velduran needs Windows 10 (version 1607) or newer, 64 bits, and a graphics driver with OpenGL.

        1. Unpack the whole zip: right-click it, "Extract All".
        2. Open the folder "Velduran" and double-click "Velduran".
        3. Windows asks once, because the game has no paid signature: "More info", then "Run anyway".

        ----

        Velduran precisa do Windows 10 (versão 1607) ou mais novo, de 64 bits, e de um driver de vídeo com OpenGL.

        1. Extraia o zip inteiro: clique nele com o botão direito e escolha "Extrair Tudo".
        2. Abra a pasta "Velduran" e clique duas vezes em "Velduran".
        3. O Windows pergunta uma vez, porque o jogo não tem assinatura paga: "Mais informações" e depois "Executar assim mesmo".

        """,
    "linux" => """
        Velduran needs a 64-bit Linux with glibc 2.34 or newer (Ubuntu 22.04, Debian 12, Fedora 35), and a graphics driver with OpenGL.

        1. Unpack the whole zip.
        2. Open the folder "Velduran" and double-click "Velduran".
        3. Where a double click starts no programs, open a terminal in that folder and type: ./Velduran

        ----

        Velduran precisa de um Linux de 64 bits com glibc 2.34 ou mais nova (Ubuntu 22.04, Debian 12, Fedora 35) e de um driver de vídeo com OpenGL.

        1. Extraia o zip inteiro.
        2. Abra a pasta "Velduran" e clique duas vezes em "Velduran".
        3. Se o clique duplo não abrir programas, abra um terminal nessa pasta e digite: ./Velduran

        """,
    _ => $"""
        Velduran needs a Mac with an Apple chip and macOS {LeastMac} or newer.

        1. Unpack the zip with a double click.
        2. The Mac refuses games without a paid signature until you allow this one, once: open the Terminal, type "xattr -cr" and a space,
           drag the game into the Terminal's window, and press Enter.
        3. Double-click "Velduran".

        ----

        Velduran precisa de um Mac com chip da Apple e macOS {LeastMac} ou mais novo.

        1. Extraia o zip com um clique duplo.
        2. O Mac recusa jogos sem assinatura paga até você liberar este, uma única vez: abra o Terminal, digite "xattr -cr" e um espaço,
           arraste o jogo para a janela do Terminal e aperte Enter.
        3. Clique duas vezes em "Velduran".

        """,
};

// CFBundleExecutable must match the file name that ends the Mac's program path, and
// CFBundleIconFile the name, without ending, under which Pack stores the icon in Resources.
string DescribeToMac() => $"""
    <?xml version="1.0" encoding="UTF-8"?>
    <!DOCTYPE plist PUBLIC "-//Apple//DTD PLIST 1.0//EN" "http://www.apple.com/DTDs/PropertyList-1.0.dtd">
    <plist version="1.0">
    <dict>
      <key>CFBundleName</key><string>Velduran</string>
      <key>CFBundleIdentifier</key><string>games.velduran.Velduran</string>
      <key>CFBundleExecutable</key><string>Velduran</string>
      <key>CFBundleIconFile</key><string>Velduran</string>
      <key>CFBundlePackageType</key><string>APPL</string>
      <key>CFBundleVersion</key><string>{version}</string>
      <key>CFBundleShortVersionString</key><string>{version}</string>
      <key>LSMinimumSystemVersion</key><string>{LeastMac}</string>
      <key>LSApplicationCategoryType</key><string>public.app-category.games</string>
      <key>NSHighResolutionCapable</key><true/>
    </dict>
    </plist>
    """;

// The program takes its description for Windows from the library of the same name, which says that it is one.
static void NameProgram(string file)
{
    // Windows keeps such descriptions as UTF-16, so the name in single-byte text elsewhere in the
    // program is left alone. Both names take 24 bytes, so replacing one with the other shifts
    // nothing in the file.
    byte[] library = Encoding.Unicode.GetBytes("Velduran.dll"), program = Encoding.Unicode.GetBytes("Velduran.exe"), bytes = File.ReadAllBytes(file);
    for (int place; (place = bytes.AsSpan().IndexOf(library)) >= 0;) program.CopyTo(bytes, place);
    File.WriteAllBytes(file, bytes);
}

// A zip from Windows says so, and then the other systems do not look at the rights that it holds.
static void SayThatRightsCount(string file)
{
    const int End = 22, Entry = 46;
    const byte Unix = 3;
    byte[] zip = File.ReadAllBytes(file);
    ReadOnlySpan<byte> end = zip.AsSpan(^End..);
    // The end record is the last 22 bytes only while the archive has no comment. It holds the
    // directory's start at 16 and the number of entries at 10, in plain fields without Zip64:
    // fewer than 65,535 entries, and a start below 2 GB.
    int place = BinaryPrimitives.ReadInt32LittleEndian(end[16..]);
    for (int left = BinaryPrimitives.ReadUInt16LittleEndian(end[10..]); left > 0; left--)
    {
        // Byte 5 is the upper half of the header's "version made by" and names the system; 3 is
        // Unix, under which the rights set by Put are read.
        zip[place + 5] = Unix;
        // Name, extra field and comment follow the 46 fixed bytes, their lengths stand at 28, 30
        // and 32. With a name of 30 bytes and nothing else, the next header starts 76 bytes on.
        place += Entry + Length(28) + Length(30) + Length(32);
    }
    File.WriteAllBytes(file, zip);

    int Length(int field) => BinaryPrimitives.ReadUInt16LittleEndian(zip.AsSpan(place + field));
}

static void Publish(string system, string folder)
{
    // The game opens in half the time when it is compiled already. .NET itself comes so: doing it again together with the game takes minutes.
    string[] arguments = ["publish", Project, "--runtime", system, "--self-contained", "--output", folder, "-v", "quiet",
        "-p:PublishSingleFile=true", "-p:PublishReadyToRun=true", "-p:PublishReadyToRunComposite=false", "-p:RunAnalyzers=false"];
    using Process dotnet = Process.Start("dotnet", arguments);
    // ExitCode can be read only once the process has ended. A failure ends the whole script, so
    // the systems after this one are not packed either.
    dotnet.WaitForExit();
    if (dotnet.ExitCode != 0) throw new InvalidOperationException($"The game for {system} could not be built.");
}
