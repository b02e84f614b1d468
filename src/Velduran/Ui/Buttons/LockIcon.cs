using Velduran.Engine;

namespace Velduran;

/// <summary>A padlock.</summary>
class LockIcon : Image
{
    public LockIcon(float height = 34) : base("ui/lock") => Height = height;

    /// <summary>What is seen once it is open; nothing when empty.</summary>
    public string spriteUnlock { get; init; } = "";

    public void Lock() => Become("ui/lock");

    public void Unlock() => Become(spriteUnlock);

    void Become(string picture)
    {
        Alpha = picture == "" ? 0 : 1;
        if (picture != "") Show(picture);
    }
}

/// <summary>A padlock that is gone for a player of this level.</summary>
sealed class LevelLock(int level_unlock) : LockIcon
{
    protected override void Enabled()
    {
        if (DBHelper.GetGameData()?.level >= level_unlock) Unlock();
        else Lock();
    }
}
