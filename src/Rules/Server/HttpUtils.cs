using System.Net;
using Newtonsoft.Json;

namespace Velduran;

/// <summary>Asks services other than the game server, which learn nothing of the player.</summary>
static class HttpUtils
{
    const int LargestReply = 1 << 20;
    static readonly TimeSpan patience = TimeSpan.FromSeconds(15);

    /// <summary>The JSON at this address; none when it cannot be had, or only over a connection that others could read.</summary>
    public static async Task<T?> Get<T>(string url) where T : class
    {
        if (ServerAddress.Private(url) is not { } address) return null;
        try
        {
            using var http = new HttpClient { Timeout = patience, MaxResponseContentBufferSize = LargestReply };
            using HttpResponseMessage response = await http.GetAsync(address);
            return response.StatusCode is HttpStatusCode.OK or HttpStatusCode.NotModified ? Json.Read<T>(await TextOf(response)) : null;
        }
        catch (Exception error) when (error is HttpRequestException or TaskCanceledException or InvalidOperationException or JsonException)
        {
            SimpleLog.Log($"{address.Host} gave no answer ({error.GetType().Name})");
            return null;
        }
    }

    /// <summary>JSON is UTF-8; a header that calls it something unheard-of is no reason to refuse it.</summary>
    public static async Task<string> TextOf(HttpResponseMessage response)
    {
        using var text = new StreamReader(await response.Content.ReadAsStreamAsync());
        return await text.ReadToEndAsync(); // all of it has come already
    }
}
