namespace Velduran;

/// <summary>What is counted in the arena.</summary>
static class ArenaIcons
{
    public const string Power = "icons/stats/ADVATK", Points = "icons/currency/arena_point", Ticket = "icons/currency/arena_ticket", Token = "icons/currency/arena_token";
}
