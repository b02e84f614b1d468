namespace Velduran.Engine;

/// <summary>What a collider means to those who meet it; the game makes each of its tags once and compares the objects.</summary>
public sealed class Tag(string name)
{
    public override string ToString() => name;
}
