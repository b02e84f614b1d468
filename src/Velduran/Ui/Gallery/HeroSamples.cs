/*
 * Fills one gallery page with hero widgets, using the hero configs and player models that DBHelper
 * returns. Build prepares each group by itself (faces, owned effects, stats, stars, animated
 * figures, cards) and hands them to Gallery.Page in the order of display. The first config, the
 * last config and the second card are read by position, so the data must hold at least one config
 * and two player heroes.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Heroes, their faces and their stats.</summary>
static class HeroSamples
{
    public static UiNode Build()
    {
        var faces = new Grid(columns: 5, gapX: 20, gapY: 30);
        foreach (DBHeroConfig hero in DBHelper.GetListHeroConfigs())
        {
            var face = new Avatar(hero.hero_name_code);
            // The lookup uses a code taken from the same configs, which is why a missing hero is
            // not handled here.
            face.LoadAva(DBHelper.GetHeroByNameCode(hero.hero_name_code)!);
            // The level is derived from the id so that the faces differ: hero 3 shows 36.
            face.ShowLevel(hero.heroId * 12);
            faces.Add(face);
        }

        var effects = new Row(gap: 20);
        foreach (HeroOwnedEffect effect in DBHelper.GetListHeroConfigs()[0].owned_effect.list_owned_effect)
        {
            var sign = new HeroOwnedEffectItem();
            // The count is read before the sign is added, so the first two signs are active and
            // the later ones are not.
            sign.SetOwnedEffect(effect, isActive: effects.Children.Count < 2);
            effects.Add(sign);
        }
        var promotion = new HeroOwnedEffectItem();
        promotion.SetOwnedEffectPromotion(false, level: 3, ItemRarity.Rare);
        promotion.Name = "open_Effect";
        effects.Add(promotion);

        StatsItem attack = new(), cooldown = new(), locked = new();
        attack.SetStat(HeroMainStat.ATK, 123_456);
        cooldown.SetStat(HeroMainStat.SkillCooldown, 0.1234);
        locked.SetStat(HeroMainStat.CritChance, 0.2);
        locked.SetUnlock(false);

        var stars = new Star(size: 60) { userCanChange = true };
        stars.ChangeStar(3);

        var pages = new DynamicScrollView(gap: 10) { Stretch = Stretch.Width, Height = 180 };
        foreach (string hero in (string[])["Knight", "Witch", "Pirate", "Ninja"])
        {
            var figure = new AnimHeroUI(pointsPerUnit: 90) { Stretch = Stretch.Both };
            figure.ShowAnimHero(hero);
            pages.Add(new Showcase { Size = new(460, 180), Content = [figure] });
        }
        var cards = new PanelListHero { onClickHero = static hero => Toast.showToast("Hero/" + hero.m_NameCode) };
        cards.LoadAllHeroFromHeroModels(DBHelper.GetAllPlayersHeroModels().Take(4));
        // The cards must be loaded first, because this and the next two lines change items that
        // the loading puts in the list.
        cards.listHeroItem.ElementAt(1).SetBasicHero(DBHelper.GetListHeroConfigs()[^1], level: 48);
        cards.listHeroItem.First().SetSelected(true);
        cards.listHeroItem.First().SetEquipped(true);
        return Gallery.Page(new Ribbon("Heroes"), cards, faces, new UiNode { Height = 4 }, effects, attack, cooldown, locked, stars, pages);
    }
}
