namespace Velduran;

/// <summary>What can be summoned for rubies; saved progress holds the name.</summary>
enum SummonType { Gear, Skill, Pet, Helmet }
