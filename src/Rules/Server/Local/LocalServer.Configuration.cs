using Newtonsoft.Json.Linq;

namespace Velduran;

sealed partial class LocalServer
{
    sealed record NewTable(int version, JArray rows);

    /// <summary>
    /// To try another balance without a build: "configuration.json" holds tables by their names in <see cref="UpdateData"/>,
    /// as in {"hero": {"version": 2, "rows": […]}}. The game gets those that are newer than its own.
    /// </summary>
    Dictionary<string, NewTable> NewTables => OwnFile<Dictionary<string, NewTable>>("configuration.json") ?? [];

    RequestVersionResponse Versions(Request request) => new()
    {
        success = 1,
        data = [.. NewTables.Select(table => new DBConfigVersion(table.Key, table.Value.version) { config_set_name = request.Query["config_set_name"] ?? "" })],
    };

    JObject Configuration(Request request)
    {
        var data = new JObject();
        var versions = new JArray();
        foreach ((string name, NewTable table) in NewTables)
        {
            string known = request.Query[name + "_version"] ?? request.Query["common_version"] ?? "0";
            if (!int.TryParse(known, out int version) || version >= table.version) continue;
            data[name] = table.rows;
            versions.Add(JObject.FromObject(new { name, table.version, config_set_name = request.Query["config_set_name"] }));
        }
        data["versions"] = versions;
        return new() { ["success"] = 1, ["error_code"] = 0, ["data"] = data };
    }
}
