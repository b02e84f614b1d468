using Velduran.Engine;

namespace Velduran;

/// <summary>Every cup with its wings, also those that the server in the program never names: "--open cups".</summary>
static class LeagueSample
{
    public static readonly Sample Sample = new("cups", static () =>
    {
        var halls = new Column { Stretch = Stretch.Width };
        halls.Fill(Enum.GetValues<RankLevelType>()[1..].Reverse(), static (Hall hall, RankLevelType level) => hall.Level = level);
        return new Canvas("cups") { new Scroll { Stretch = Stretch.Both, Content = [halls] } };
    });

    sealed class Hall() : LeagueHall("")
    {
        public RankLevelType Level { get; set; }

        protected override void Created() => Show(Level);
    }
}
