namespace Velduran;

/// <summary>
/// The state from which a game went on. By that a save which was carried to another machine, played there and carried back is known to
/// continue what was left here.
/// </summary>
sealed class EarlierSave
{
    /// <summary>That of a good copy of it (<see cref="SaveNumber.StepOfCopy"/>).</summary>
    [Key] public int number { get; set; }
}
