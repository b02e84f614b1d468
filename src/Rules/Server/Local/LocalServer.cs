using System.Collections.Specialized;
using System.Net;
using System.Text;
using System.Web;
using Newtonsoft.Json;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// The game server inside the program: it answers the requests of <see cref="APIHelper"/> from a file of its own, so that
/// the game is complete offline. Like any server it believes nothing: a token says who asks, and nobody touches what
/// belongs to another player.
/// </summary>
sealed partial class LocalServer : HttpMessageHandler
{
    /// <summary>Never reaches a network.</summary>
    public static readonly Uri Address = new("http://inside.the.program");

    const int LargestBody = 4 << 20;
    const string GET = "GET", POST = "POST";

    /// <summary>What a handler gets. The player is known by the token; for a stranger it is empty.</summary>
    sealed record Request(string Player, NameValueCollection Query, string Body)
    {
        public T Read<T>() where T : class => Json.Read<T>(Body) ?? throw new Refusal();
    }

    /// <summary>Says no, with a code that the game has words for.</summary>
    sealed class Refusal(int code = 0) : Exception
    {
        public int Code => code;
    }

    readonly record struct Route(bool ForStrangers, Func<Request, object> Answer);

    readonly Dictionary<string, Route> routes = [];
    readonly Lock gate = new();
    readonly TrustedClock clock = GameSession.Current.Get<TrustedClock>();
    readonly string folder = Path.Combine(GameSession.Current.DataFolder, "server");
    readonly DBService save = GameSession.Current.Get<DBService>();
    readonly ServerFile file;
    bool isClosed;

    public LocalServer()
    {
        PlayerFile.CreateFolder(folder);
        PlayerFile.MakeFolderWritable(folder);
        file = new(ServerFile.In(GameSession.Current.DataFolder));
        AddAccountRoutes();
        AddSaveRoutes();
        AddMailRoutes();
        AddRankingRoutes();
        AddArenaRoutes();
    }

    protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken) =>
        Task.Run(() => Answer(request), cancellationToken);

    protected override void Dispose(bool disposing)
    {
        lock (gate)
        {
            isClosed = true;
            file.Dispose();
        }
    }

    void ForStrangers(string method, string path, Func<Request, object> answer) => routes[$"{method} {path}"] = new(true, answer);
    void ForPlayers(string method, string path, Func<Request, object> answer) => routes[$"{method} {path}"] = new(false, answer);

    async Task<HttpResponseMessage> Answer(HttpRequestMessage request)
    {
        if (!routes.TryGetValue($"{request.Method} {request.RequestUri!.AbsolutePath}", out Route route)) return new(HttpStatusCode.NotFound);
        string body = "";
        if (request.Content != null)
        {
            try { await request.Content.LoadIntoBufferAsync(LargestBody); }
            catch (HttpRequestException) { return new(HttpStatusCode.RequestEntityTooLarge); }
            body = await request.Content.ReadAsStringAsync();
        }
        if (Header(request, "hash") is { } hash && hash != MyUtils.Md5Sum(body)) return new(HttpStatusCode.BadRequest);

        object answer = Done;
        try
        {
            lock (gate)
            {
                if (isClosed || file.IsReplaced || save.IsReplaced) return new(HttpStatusCode.ServiceUnavailable); // the game ended while this was on its way
                string player = PlayerOf(Header(request, "token") ?? "");
                if (player == "" && !route.ForStrangers) throw new Refusal(ErrorCode.UNKNOWN_PLAYER);
                file.InOneStep(() => answer = route.Answer(new(player, HttpUtility.ParseQueryString(request.RequestUri.Query), body)));
            }
        }
        catch (Refusal refusal) { answer = new BaseResponse { error_code = refusal.Code }; }
        catch (JsonException) { return new(HttpStatusCode.BadRequest); }
        catch (Exception error)
        {
            Log.Error($"The server in the program could not answer {request.RequestUri.AbsolutePath}", error);
            return new(HttpStatusCode.InternalServerError);
        }
        return new(HttpStatusCode.OK) { Content = new StringContent(Json.Write(answer), Encoding.UTF8, "application/json") };
    }

    /// <summary>Something that a developer may put beside the server's file.</summary>
    T? OwnFile<T>(string name) where T : class
    {
        string path = Path.Combine(folder, name);
        return File.Exists(path) ? Json.Read<T>(File.ReadAllText(path)) : null;
    }

    static string? Header(HttpRequestMessage request, string name) =>
        request.Headers.TryGetValues(name, out var values) ? values.FirstOrDefault() : null;

    static BaseResponse Done => new() { success = 1 };
}
