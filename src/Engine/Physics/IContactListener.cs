namespace Velduran.Engine;

/// <summary>
/// Hears what a collider meets. It is a component beside the collider, or beside the body above it when the collider's
/// own node has no listener. Whatever it does with the other, also ending it or itself, is safe.
/// </summary>
public interface IContactListener
{
    void Entered(Collider mine, Collider other) { }

    /// <summary>Every physics step after the one that told of the entering.</summary>
    void Stayed(Collider mine, Collider other) { }

    /// <summary>
    /// After a step that parted them; at once, also in the middle of another call, when either was switched off, pooled or destroyed.
    /// </summary>
    void Left(Collider mine, Collider other) { }
}
