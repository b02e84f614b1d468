using System.Net;
using System.Net.Sockets;

namespace Velduran.Tests;

/// <summary>
/// The server of the program behind a port of this machine, so that the game talks to it as to any other. It can be told to
/// fail in every way that a network knows.
/// </summary>
sealed class LoopbackServer : IDisposable
{
    static int lastPort = 20_000 + Environment.ProcessId % 10_000;

    readonly HttpListener port = Open();
    readonly HttpMessageInvoker server = new(new LocalServer());
    Socket? closedDoor;

    public LoopbackServer()
    {
        Address = port.Prefixes.Single();
        GamePlayerPrefs.SetString(ServerAddress.GameServer, Address);
        _ = Task.Run(Listen); // beside the game, as any server
    }

    /// <summary>Answers in place of the server; null leaves the request without an answer. The text of a redirect is where it leads.</summary>
    public Func<string, (int status, string text)?>? Instead { get; set; }

    /// <summary>Nothing is answered before this has ended.</summary>
    public Task Hesitates { get; set; } = Task.CompletedTask;

    /// <summary>The one path for which <see cref="Instead"/> and <see cref="Hesitates"/> hold; all of them when there is none.</summary>
    public string? OnlyAt { get; set; }

    /// <summary>Takes every request in hand, for what is no text or needs the whole of it.</summary>
    public Action<HttpListenerContext>? Serve { get; set; }

    public string Address { get; }

    public List<string> Asked { get; } = [];

    /// <summary>Nobody answers there any more, also none who looks for a free port.</summary>
    public void Vanish()
    {
        port.Close();
        closedDoor = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        closedDoor.SetSocketOption(SocketOptionLevel.Socket, SocketOptionName.ReuseAddress, true);
        closedDoor.Bind(new IPEndPoint(IPAddress.Loopback, new Uri(Address).Port));
    }

    public void Dispose()
    {
        port.Close();
        closedDoor?.Dispose();
        server.Dispose();
    }

    static HttpListener Open()
    {
        while (true)
        {
            var port = new HttpListener();
            port.Prefixes.Add($"http://127.0.0.1:{Interlocked.Increment(ref lastPort)}/");
            try
            {
                port.Start();
                return port;
            }
            catch (HttpListenerException) { } // somebody else has this one
        }
    }

    async Task Listen()
    {
        try
        {
            while (true) _ = Answer(await port.GetContextAsync());
        }
        catch (Exception) when (!port.IsListening) { }
    }

    async Task Answer(HttpListenerContext context)
    {
        string path = context.Request.Url!.AbsolutePath;
        lock (Asked) Asked.Add(path);
        if (Serve is { } serve)
        {
            await Task.Run(() => serve(context));
            return;
        }
        bool isMeant = (OnlyAt ?? path) == path;
        if (isMeant) await Hesitates;
        (int status, string text)? answer = Instead == null || !isMeant ? await Ask(context.Request) : Instead(path);
        if (answer is not { } given) return;
        context.Response.StatusCode = given.status;
        if (given.status is 301 or 302 or 307 or 308) context.Response.RedirectLocation = given.text;
        using var writer = new StreamWriter(context.Response.OutputStream);
        writer.Write(given.text);
    }

    async Task<(int, string)?> Ask(HttpListenerRequest asked)
    {
        var request = new HttpRequestMessage(new(asked.HttpMethod), asked.Url) { Content = new StreamContent(asked.InputStream) };
        foreach (string name in new[] { "token", "hash" })
            if (asked.Headers[name] is { } value) request.Headers.TryAddWithoutValidation(name, value);
        HttpResponseMessage response = await server.SendAsync(request, default);
        return ((int)response.StatusCode, await response.Content.ReadAsStringAsync());
    }
}
