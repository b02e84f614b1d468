using Velduran.Engine;

namespace Velduran;

/// <summary>One of the numbered places for what is put on.</summary>
abstract class CollectionPlace : TouchArea
{
    const float WobbleDegrees = 5, WobbleSeconds = 0.12f;

    /// <summary>The name code of what stands there; "" for nothing.</summary>
    public string Shown { get; private set; } = "";

    /// <param name="item">None leaves it empty.</param>
    public void Show(CollectionModel? item, bool isOpen)
    {
        Shown = item?.namecode ?? "";
        Update(item, isOpen);
    }

    /// <summary>The player is to choose what makes room.</summary>
    public bool IsAsked
    {
        set
        {
            this.StopMotions();
            Rotation = 0;
            if (!value || !IsAwake) return;
            Rotation = -WobbleDegrees;
            this.TurnTo(WobbleDegrees, WobbleSeconds, Ease.InOutSine).InRealTime().Repeat(swings: true);
        }
    }

    /// <summary>What has just been put there comes from its cell.</summary>
    public abstract void Receive(UiNode cell);

    protected abstract void Update(CollectionModel? item, bool isOpen);
}
