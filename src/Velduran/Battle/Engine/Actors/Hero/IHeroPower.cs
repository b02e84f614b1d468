namespace Velduran;

/// <summary>Something else of the hero's that takes part in the battle, such as his own skill: a component on his node.</summary>
interface IHeroPower
{
    /// <summary>A battle begins.</summary>
    void ResetData() { }

    /// <summary>Takes a blow or shot in the hero's place.</summary>
    bool Absorbs(in DamModel hit) => false;

    /// <summary>What is left of the damage of a blow or shot.</summary>
    double Soften(double dam) => dam;

    /// <summary>A blow or shot has cost the hero health.</summary>
    void Hurt() { }
}
