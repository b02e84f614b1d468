using Velduran.Engine;

namespace Velduran;

/// <summary>What <see cref="TestPerk"/> lists for the fighting hero; a tap gives the run that perk at its highest level.</summary>
sealed class PopupPerkList : SingletonPopup<PopupPerkList>
{
    protected override UiNode Build() => new PopupFrame("All perks") { new Scroll { Stretch = Stretch.Both, Content = [new Perks()] } };

    protected override void Created() => Add(new BattlePause());

    sealed class Perks : TestPage
    {
        public Perks()
        {
            var lister = new TestPerk();
            InGameBase.instance!.m_Hero.Node.Add(lister);
            Add(Buttons(Style.Blue, lister.m_ListPerk.Select(static perk => (perk, (Action)(() => Take(perk))))));
        }

        static void Take(string perk)
        {
            getInstance().Hide();
            if (PerkRun.IsOn) TestPerk.Grant(perk);
        }
    }
}
