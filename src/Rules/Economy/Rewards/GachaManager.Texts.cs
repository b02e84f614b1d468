/*
 * Reads reward texts and turns them into bundles. GetListBPOffer splits a list and adds up what
 * GetBPOffer makes of each part; the name before the first colon decides how the other fields are
 * read.
 */
using System.Globalization;

namespace Velduran;

/// <summary>Rewards written as short texts, as in "Ruby:50" or "Gear:3:2": two pieces of gear of rarity 3.</summary>
static partial class GachaManager
{
    public static OfferData? GetBPOffer(string bpReward)
    {
        string[] fields = bpReward.Split(':');
        string name = fields[0];
        // The order of the fields depends on the name: gear has rarity before count, a skin its
        // tag before the count, and amounts only a count. A name that fits nothing gives null.
        return Word.Of<BoxItem>(name) switch
        {
            BoxItem.Skin => GetSkin(Text(1), Number(2), randomEach: false),
            BoxItem.Armor or BoxItem.Gear or BoxItem.Equipment => RandomEquipmentType(Number(2), Number(1), showRandom: true),
            BoxItem.Gold or BoxItem.Ruby or BoxItem.Material or BoxItem.Component or BoxItem.KeyGold or BoxItem.KeySilver or BoxItem.KeyWood
                or BoxItem.EKey0 or BoxItem.EKey1 or BoxItem.EKey2 or BoxItem.EKey3 => GetByBoxItemByName(name, "", Number(1), 0, false, false),
            _ when name == "Weapon" => RandomEquipmentType(Number(2), Number(1), showRandom: true),
            _ => EquipmentUtils.IsEquipment(name) == null ? null : GetSpecificEquipment(name, Number(2), Number(1)),
        };

        string Text(int field) => fields.ElementAtOrDefault(field) ?? "";
        // A missing field or one that is no whole number counts as 0, so "Gear:3" brings no
        // pieces.
        int Number(int field) => int.TryParse(Text(field), CultureInfo.InvariantCulture, out int number) ? number : 0;
    }

    /// <summary>The sum of several, with ";" between them.</summary>
    public static OfferData GetListBPOffer(string bpReward)
    {
        var sum = new OfferData();
        foreach (string reward in bpReward.Split(';')) sum.AddOffer(GetBPOffer(reward));
        return sum;
    }
}
