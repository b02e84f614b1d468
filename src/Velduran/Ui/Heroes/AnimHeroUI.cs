using Velduran.Engine;

namespace Velduran;

/// <summary>A hero who stands on the interface and breathes.</summary>
sealed class AnimHeroUI : Scenery
{
    const string Heroes = "Prefabs/UI/Character/Heroes/";

    Node? hero;
    string shown = "";

    /// <param name="pointsPerUnit">Heroes are 1.5 units high.</param>
    public AnimHeroUI(float pointsPerUnit) : base(pointsPerUnit) => (Clips, Origin) = (false, new(0.5f, 0.92f));

    /// <param name="nameCode">A hero's or a skin's.</param>
    /// <param name="appear">Makes an entrance first.</param>
    public void ShowAnimHero(string nameCode, bool appear = false)
    {
        if (nameCode == shown && !appear) return;
        shown = nameCode;
        hero?.Destroy();
        Floor.Add(hero = new Node(nameCode) { new Figure(Heroes + nameCode) { InRealTime = true }, new AutoLoopAnim { anim_start = appear ? "appear" : "", anim_loop = "idle" } });
    }

    /// <summary>One of the player's heroes, in the skin that it wears.</summary>
    public void ShowOwnHero(string nameCode, bool appear = false) => ShowAnimHero(DBHelper.GetLookOf(nameCode), appear);

    public void Repeat(string clip) => hero?.Get<Figure>()?.Skeleton.Play(0, clip, loops: true);

    /// <summary>One blow or shot, and he stands again.</summary>
    public void Attack()
    {
        if (hero?.Get<Figure>()?.Skeleton is not { } skeleton) return;
        skeleton.Play(0, "attack", then: "idle");
    }
}
