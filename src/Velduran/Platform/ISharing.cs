namespace Velduran;

/// <summary>The device's own way to pass a file on to friends.</summary>
interface ISharing
{
    void Share(string file);
}

/// <summary>A desktop has none, and says so.</summary>
sealed class NoSharing : ISharing
{
    public void Share(string file) => Toast.showToast("Common/not_available");
}
