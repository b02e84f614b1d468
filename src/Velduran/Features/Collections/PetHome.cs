namespace Velduran;

/// <summary>The tab of the pets.</summary>
static class PetHome
{
    public static readonly HomeFeature Tab = new(HomePlace.PetTab) { Page = () => new UIPet(), Notice = () => Badges.NoticeIf(EquipmentUtils.ShouldShowNotiPet()) };
}
