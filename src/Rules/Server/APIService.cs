using System.Diagnostics;
using System.Net;
using System.Text;
using Newtonsoft.Json;
using static Velduran.Routes;

namespace Velduran;

/// <summary>What came of a request. Without a usable reply the code is -1 and there is no record.</summary>
readonly record struct Answer<T>(bool ok, int error_code, T? reply) where T : class
{
    public static Answer<T> None => new(false, ErrorCode.NO_REPLY, null);
}

/// <summary>
/// Asks the game server; answers arrive on the game thread. Without an address in the settings the server is a part of the
/// program (<see cref="LocalServer"/>), so that everything works offline in the same way. The requests themselves are those
/// of <see cref="APIHelper"/>.
/// </summary>
sealed class APIService : IDisposable
{
    const long LargestReply = 64 << 20;

    /// <summary>Parts of the routes whose texts carry a token or a player's record: the log never shows them.</summary>
    static readonly string[] confidential = ["/auth/", "player", "/game_data/"];

    /// <summary>What these refuse is an account, or a new player.</summary>
    static readonly string[] withoutToken = [API_V2_CREATE_PLAYER, API_LOGIN_WITH_FB, API_LOGIN_WITH_FB_FIRST];

    readonly Uri? address = ServerAddress.API_ENDPOINT;
    readonly HttpClient http;

    /// <summary>A redirect counts as a failure: following it would hand the player's token to whatever host it names.</summary>
    public APIService() => http = new(IsInside ? new LocalServer() : new SocketsHttpHandler { UseCookies = false, AllowAutoRedirect = false })
    {
        BaseAddress = address ?? LocalServer.Address,
        Timeout = Timeout.InfiniteTimeSpan, // each request has its own
        MaxResponseContentBufferSize = LargestReply,
    };

    public static APIService getInstance() => GameSession.Current.Get<APIService>();

    /// <summary>Seconds after which a request counts as unanswered.</summary>
    public int REQUEST_TIME_OUT { get; set; } = MyFirebase.GetRemoteConfigInt(MyFirebase.REQUEST_TIME_OUT, 15);

    /// <summary>The same for the configuration, which should be there before the game begins.</summary>
    public int UPDATE_TIME_OUT { get; set; } = MyFirebase.GetRemoteConfigInt(MyFirebase.UPDATE_TIME_OUT, 5);

    /// <summary>The server is a part of the program and knows only what this device told it.</summary>
    public bool IsInside => address == null;

    /// <summary>Whether it makes sense to ask at all.</summary>
    public bool IsReachable => IsInside || MyUtils.CheckInternet();

    public Task<Answer<T>> Get<T>(string route, params IEnumerable<(string key, string value)> query) where T : BaseResponse =>
        Send<T>(new(HttpMethod.Get, route, query), REQUEST_TIME_OUT);

    /// <summary>With another token than that of whoever plays.</summary>
    public Task<Answer<T>> GetAs<T>(string token, string route) where T : BaseResponse =>
        Send<T>(new(HttpMethod.Get, route, [APIHelper.Token]), REQUEST_TIME_OUT, token);

    public Task<Answer<T>> GetInTime<T>(string route, int seconds, IEnumerable<(string key, string value)> query) where T : BaseResponse =>
        Send<T>(new(HttpMethod.Get, route, query), seconds < 1 ? REQUEST_TIME_OUT : seconds);

    public Task<Answer<T>> Post<T>(string route, object? body, params IEnumerable<(string key, string value)> query) where T : BaseResponse =>
        Send<T>(new(HttpMethod.Post, route, query, body == null ? "" : Json.Write(body)), REQUEST_TIME_OUT);

    /// <summary>Tells the server of a change; the digest lets it notice a text that was cut short.</summary>
    public Task<Answer<BaseResponse>> V2_BaseUpdate(string route, string data) =>
        Send<BaseResponse>(new(HttpMethod.Post, route, [APIHelper.Token], data) { IsChange = true }, REQUEST_TIME_OUT);

    /// <summary>On the server only; the player's own name changes with <see cref="OfflineLogic.CheckName"/>.</summary>
    public Task<Answer<ChangeNameResponse>> ChangeName(string name) =>
        name == "" ? Task.FromResult(Answer<ChangeNameResponse>.None) : Get<ChangeNameResponse>(API_CHANGE_NAME, APIHelper.Token, ("name", name));

    /// <summary>The same, answered with the name alone.</summary>
    public Task<Answer<V2_CheckNameResponse>> V2_ChangeName(string name) => Get<V2_CheckNameResponse>(API_V2_CHANGE_NAME, APIHelper.Token, ("username", name));

    public void Dispose() => http.Dispose();

    /// <summary>
    /// A token may be over at any time, and no player needs to know: there is a new one, with which the question is asked again. A
    /// change first waits for a login, since another device may have told one meanwhile.
    /// </summary>
    async Task<Answer<T>> Send<T>(Question question, int seconds) where T : BaseResponse
    {
        string token = APIHelper.GetPlayerToken();
        Answer<T> answer = await Send<T>(question, seconds, token);
        bool isOver = ErrorCode.EndsToken(answer.error_code) && !withoutToken.Contains(question.Route);
        return isOver && await APIHelper.RenewToken(token) && !question.IsChange ? await Send<T>(question, seconds, APIHelper.GetPlayerToken()) : answer;
    }

    Task<Answer<T>> Send<T>(Question question, int seconds, string token) where T : BaseResponse
    {
        HttpRequestMessage request = question.With(token);
        return BackgroundWork.Run(() => Ask<T>(request, seconds));
    }

    async Task<Answer<T>> Ask<T>(HttpRequestMessage request, int seconds) where T : BaseResponse
    {
        string route = request.RequestUri!.ToString().Split('?')[0];
        SimpleLog.Log($"API Request: {route}");
        long start = Stopwatch.GetTimestamp();
        try
        {
            using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(seconds));
            using HttpResponseMessage response = await http.SendAsync(request, patience.Token);
            QZGameLog.LogTime($"API Log: {route}", (float)Stopwatch.GetElapsedTime(start).TotalSeconds);
            if (response.StatusCode is HttpStatusCode.OK or HttpStatusCode.Created or HttpStatusCode.NotModified)
                return Read<T>(route, await HttpUtils.TextOf(response));
            SimpleLog.Log($"API Request response: {route} - StatusCode:{(int)response.StatusCode}");
        }
        catch (Exception error) // whatever it is, whoever asked must get an answer
        {
            SimpleLog.Log($"API Request response null: {route} ({error.GetType().Name})");
        }
        return Answer<T>.None;
    }

    /// <summary>A member that cannot be read keeps its default, and the record says so.</summary>
    static Answer<T> Read<T>(string route, string text) where T : BaseResponse
    {
        if (Constants.TEST_MODE) SimpleLog.Log($"API Process data: Path: {route} - Data: {(confidential.Any(route.Contains) ? "(not shown)" : text)}");
        try
        {
            var unread = new List<string>();
            if (Json.Read<T>(text, unread.Add) is not { } reply) return Answer<T>.None;
            reply.unread = unread;
            return reply.success == 1 ? new(true, 0, reply) : new(false, reply.error_code, reply);
        }
        catch (JsonException) { return Answer<T>.None; }
    }

    sealed record Question(HttpMethod Method, string Route, IEnumerable<(string key, string value)> Query, string? Body = null)
    {
        public bool IsChange { get; init; }

        public HttpRequestMessage With(string token)
        {
            var request = new HttpRequestMessage(Method, Route + Form(token));
            if (Body != null) request.Content = new StringContent(Body, Encoding.UTF8, "application/json");
            if (IsChange) request.Headers.Add("hash", MyUtils.Md5Sum(Body!));
            request.Headers.TryAddWithoutValidation("token", token);
            request.Headers.Add("_qz_platform", MyUtils.GetCurrentRuntimePlatform());
            request.Headers.Add("_qz_version", Constants.CONFIG_VERSION.ToString());
            return request;
        }

        string Form(string token)
        {
            string text = string.Join('&', Query.Select(pair => $"{WebUtility.UrlEncode(pair.key)}={WebUtility.UrlEncode(pair == APIHelper.Token ? token : pair.value)}"));
            return text == "" ? "" : "?" + text;
        }
    }
}
