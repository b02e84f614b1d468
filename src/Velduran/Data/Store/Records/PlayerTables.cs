namespace Velduran;

/// <summary>The tables whose rows belong to the player of this device.</summary>
static class PlayerTables
{
    public static IReadOnlyList<Type> All { get; } =
    [
        typeof(DBGameData), typeof(DBPlayer), typeof(DBPlayerHero), typeof(DBPlayerShopItem), typeof(DBPlayerOffer),
        typeof(DBUpdateTask), typeof(DBPlayerGiftCode), typeof(DBPlayerStamina), typeof(DBMail),
        typeof(DBPlayerEquipmentItem), typeof(DBPlayerEquipment), typeof(DBPlayerUpgrade), typeof(DBPlayerGloves),
        typeof(DBPlayerHelmet),
    ];
}
