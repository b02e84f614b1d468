namespace Velduran;

/// <summary>A chest on legs: it walks up and takes hits like any enemy, and never attacks.</summary>
sealed class ItemChest(GamePrefabManager prefabs) : EnemyController(Drawing, prefabs)
{
    public const string Drawing = "item_chest";

    public override bool StrikesByHand => false;

    protected override void DoAttack() { }
}
