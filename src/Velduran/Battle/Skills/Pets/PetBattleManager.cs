using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The pets that fight along, up to five.</summary>
sealed class PetBattleManager(BattleController director) : Component, IBattleListener
{
    /// <summary>Behind the hero, in two rows.</summary>
    static readonly Vector2[] m_PetHolders =
        [new(-1.05f, -0.15f), new(-1.6f, 0.15f), new(-2.15f, -0.15f), new(-2.7f, 0.15f), new(-3.2f, -0.15f)];

    public PetController?[] m_ListPets { get; } = new PetController?[m_PetHolders.Length];

    public bool IS_ACTIVE => director.Mode.HasPets;

    void IBattleListener.BattleSpawned() => LoadEquipedPet();

    /// <summary>Everyone anew.</summary>
    /// <param name="equipped">Slot → pet; without it, as the player has chosen them.</param>
    public void LoadEquipedPet(IReadOnlyDictionary<int, string>? equipped = null)
    {
        for (int slot = 0; slot < m_ListPets.Length; slot++) UpdatePetSlot(slot, equipped);
    }

    /// <summary>One place has changed.</summary>
    /// <inheritdoc cref="LoadEquipedPet"/>
    public void UpdatePetSlot(int slot, IReadOnlyDictionary<int, string>? equipped = null)
    {
        if (slot < 0 || slot >= m_ListPets.Length) return;
        if (m_ListPets[slot] is { IsGone: false } old) old.Node.Destroy();
        string namecode = (equipped ?? DBHelper.GetListEquipedPet()).GetValueOrDefault(slot, "");
        m_ListPets[slot] = IS_ACTIVE ? Bring(namecode, director.hero, slot) : null;
    }

    /// <summary>To its place behind any hero; none for a pet or a place that there is not.</summary>
    public static PetController? Bring(string namecode, HeroController hero, int slot)
    {
        if (slot < 0 || slot >= m_PetHolders.Length || DBHelper.GetPetModelByNamecode(namecode) is not { } model) return null;
        var pet = new PetController(model, hero, m_PetHolders[slot]);
        hero.Node.Add(pet.Node);
        return pet;
    }
}
