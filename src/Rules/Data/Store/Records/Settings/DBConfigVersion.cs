/*
 * Pairs the name of a configuration with its version; the name, not id, is the key here.
 */
namespace Velduran;

/// <summary>Which version of a configuration this device has.</summary>
sealed class DBConfigVersion : CachableObject
{
    public int id { get; set; }
    [Key] public string name { get; set; } = "";
    public int version { get; set; }
    public string config_set_name { get; set; } = "";

    public string getId() => name;

    /// <summary>
    /// Has to be written out, since the constructor below takes away the implicit one.
    /// </summary>
    public DBConfigVersion() { }

    public DBConfigVersion(string name, int version)
    {
        this.name = name;
        this.version = version;
    }
}
