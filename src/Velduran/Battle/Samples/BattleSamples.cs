using Velduran.Engine;

namespace Velduran;

/// <summary>The living style sheets of the battle: <c>--open skills</c>, or with one of its pages, <c>--open skills/axe</c>.</summary>
static class BattleSamples
{
    /// <param name="Pages">Asked for in a running game: some stand in its tables.</param>
    /// <param name="Build">Gets one of the pages, or "" when none was named.</param>
    public sealed record Sheet(string Name, Func<IEnumerable<string>> Pages, Func<string, Node> Build)
    {
        /// <summary>Letter case does not matter, and whoever names a page that is not there is told which are.</summary>
        public Node Open(string page) => Build(page == "" ? ""
            : Pages().FirstOrDefault(known => known.Equals(page, StringComparison.OrdinalIgnoreCase))
            ?? throw new ArgumentException($"'{Name}' has no page '{page}'; it has {string.Join(", ", Pages().DefaultIfEmpty("none"))}."));
    }

    public static readonly Sheet[] All =
    [
        new("monsters", () => MonsterSample.Pages, page => new MonsterSample(page)),
        new("moments", () => MomentSample.Pages, page => new MomentSample(page)),
        new("hand", () => HandSample.Pages, page => new HandSample(page)),
        new("skills", () => SkillSample.Pages, page => new SkillSample(page)),
        new("heroskills", () => HeroSkillSample.Pages, page => new HeroSkillSample(page)),
        new("weapons", () => WeaponSample.Pages, page => new WeaponSample(page)),
        new("signs", () => [], _ => new SignSample()),
        new("field", () => FieldSample.Pages, page => new FieldSample(page)),
        new("dungeon", () => DungeonSample.Pages, DungeonSample.Open),
    ];
}
