using System.Net;
using System.Net.Sockets;
using System.Text;
using Tmds.DBus.Protocol;

namespace Velduran.Tests;

/// <summary>A session bus with just two programs on it, each of which hears whatever the other says.</summary>
sealed class PairedBus : IDisposable
{
    const string Name = ":1.1";
    const int HeadLength = 16;

    /// <summary>The answer to a program's first message, which asks for its name.</summary>
    static readonly byte[] welcome =
    [
        (byte)'l', 2, 1, 1, 9, 0, 0, 0, 1, 0, 0, 0, 15, 0, 0, 0,
        5, 1, (byte)'u', 0, 1, 0, 0, 0, 8, 1, (byte)'g', 0, 1, (byte)'s', 0, 0,
        4, 0, 0, 0, .. Encoding.ASCII.GetBytes(Name), 0,
    ];

    static readonly byte[] sender = [7, 1, (byte)'s', 0, 4, 0, 0, 0, .. Encoding.ASCII.GetBytes(Name), 0];

    readonly TcpListener door = new(IPAddress.Loopback, 0);

    public PairedBus()
    {
        door.Start();
        string address = $"tcp:host=127.0.0.1,port={((IPEndPoint)door.LocalEndpoint).Port}";
        (First, Second) = (new(address), new(address));
        Task.Run(Serve);
        Second.ConnectAsync().AsTask().Wait();
        Second.AddMethodHandler(new Bus());
    }

    public DBusConnection First { get; }

    public DBusConnection Second { get; }

    public void Dispose()
    {
        First.Dispose();
        Second.Dispose();
        door.Dispose();
    }

    async Task Serve()
    {
        using NetworkStream second = await Welcome(), first = await Welcome();
        await Task.WhenAny(PassOn(first, second), PassOn(second, first));
    }

    async Task<NetworkStream> Welcome()
    {
        NetworkStream program = (await door.AcceptTcpClientAsync()).GetStream();
        while (ReadLine(program) is var line && line != "BEGIN") program.Write(line.Contains("AUTH") ? "OK 0123456789abcdef0123456789abcdef\r\n"u8 : "ERROR\r\n"u8);
        await Read(program);
        program.Write(welcome);
        return program;
    }

    /// <summary>As every bus does, it adds who has sent the message.</summary>
    static async Task PassOn(NetworkStream from, NetworkStream to)
    {
        while (true)
        {
            var (head, fields, content) = await Read(from);
            BitConverter.TryWriteBytes(head.AsSpan(12), fields.Length + sender.Length);
            await to.WriteAsync((byte[])[.. head, .. fields, .. sender, .. new byte[Padded(sender.Length) - sender.Length], .. content]);
        }
    }

    static async Task<(byte[] Head, byte[] Fields, byte[] Content)> Read(NetworkStream program)
    {
        var head = new byte[HeadLength];
        await program.ReadExactlyAsync(head);
        byte[] fields = new byte[Padded(BitConverter.ToInt32(head, 12))], content = new byte[BitConverter.ToInt32(head, 4)];
        await program.ReadExactlyAsync(fields);
        await program.ReadExactlyAsync(content);
        return (head, fields, content);
    }

    static int Padded(int length) => (length + 7) / 8 * 8;

    static string ReadLine(NetworkStream program)
    {
        var line = new StringBuilder();
        while (program.ReadByte() is not '\n' and var letter) line.Append((char)letter);
        return line.ToString().TrimEnd('\r');
    }

    /// <summary>Agrees to whatever else a program asks of the bus itself.</summary>
    sealed class Bus : IPathMethodHandler
    {
        public string Path => "/org/freedesktop/DBus";

        public bool HandlesChildPaths => false;

        public ValueTask HandleMethodAsync(MethodContext call)
        {
            bool asksForOwner = call.Request.MemberAsString == "GetNameOwner";
            using MessageWriter answer = call.CreateReplyWriter(asksForOwner ? "s" : null);
            if (asksForOwner) answer.WriteString(Name);
            call.Reply(answer.CreateMessage());
            return default;
        }
    }
}
