using System.Globalization;
using Tormel.Game;
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Boosts;
using Tormel.Game.Builder.Orders;

namespace Tormel.Scenes.Builder;

/// <summary>
/// Notes when the builder shows its player something new: a level, land under a cloud, a thing they never had, or another
/// wish that came true. What they do in between is work.
/// </summary>
public sealed class BuilderDiary
{
    readonly List<Island> islands = [];
    readonly HashSet<string> known = [];
    readonly HashSet<string> working = [];
    string? board;
    int level;
    int clouds;
    int ticks;
    double news;

    static BrisquellContext Builder => Contexts.sharedInstance.brisquell;

    /// <summary>Those that the player has set foot on, in their order.</summary>
    public IReadOnlyList<Island> Islands => islands;

    /// <summary>The last wonder of all has everything that it asked for.</summary>
    public static bool IsOver =>
        Builder.hasLoadedBoard
        && Builder.loadedBoard.Value == Configs.BrisquellWorld.Worlds[^1].Sequence[^1]
        && BeaconOrderService.GetBeaconOrderForCurrentBoard(Builder)
            is { beaconOrder.Status: OrderStatus.Collected };

    /// <summary>All times are minutes of play.</summary>
    public sealed class Island(string name, double begun)
    {
        readonly List<(double At, string What)> events = [];

        public string Name => name;
        public double Begun => begun;
        public double Ended { get; internal set; }
        public double Length => Ended - begun;

        /// <summary>The wonder says what it wishes for.</summary>
        public double? Found { get; internal set; }

        /// <summary>The longest time without anything new.</summary>
        public double Desert { get; internal set; }

        /// <summary>The sum of all times without anything new that last longer than five minutes.</summary>
        public double Deserts { get; internal set; }

        /// <summary>The fewest free cells after the first minute.</summary>
        public int Room { get; internal set; } = int.MaxValue;

        /// <summary>All that was new, line by line.</summary>
        public string Story =>
            string.Join(
                "\n",
                events
                    .Select(static one =>
                        string.Create(
                            CultureInfo.InvariantCulture,
                            $"    {one.At, 6:0.0} {one.What}"
                        )
                    )
                    .Prepend(ToString())
            );

        internal void Note(double at, string what) => events.Add((at, what));

        public override string ToString() =>
            string.Create(
                CultureInfo.InvariantCulture,
                $"{name, -16} {Length, 5:0.0} min, wonder after {Found - begun, 5:0.0}, longest without news {Desert, 4:0.0}, over five {Deserts, 4:0.0}, fewest free cells {Room}"
            );
    }

    /// <summary>Looks at the board.</summary>
    /// <param name="now">Minutes that the player has been at it.</param>
    public void Look(double now)
    {
        if (!Builder.hasLoadedBoard || Builder.loadedBoard.IsEvent)
            return;
        if (Builder.loadedBoard.Value.SaveKey != board)
            Land(now);
        var island = islands[^1];
        island.Ended = now;
        if (now > island.Begun + 1)
            island.Room = Math.Min(island.Room, GridService.GetEmptyTilesCount(Builder));

        foreach (var helper in Helpers.All)
            if (!helper.IsRunning)
                working.Remove(helper.Id);
            else if (working.Add(helper.Id))
                island.Note(now, $"({helper.Id})");

        List<string> seen = [];
        if (Builder.playerLevel.Value > level)
            seen.Add($"level {Builder.playerLevel.Value}");
        level = Builder.playerLevel.Value;
        var left = Builder.GetGroup(BrisquellMatcher.LockedArea).Count;
        if (left < clouds)
            seen.Add("cloud");
        clouds = left;
        foreach (var id in Builder.discoveredObjects.Value)
            if (known.Add(id))
                seen.Add(id);
        if (BeaconOrderService.GetBeaconOrderForCurrentBoard(Builder) is { } order)
        {
            if (order.beaconOrder.Status != OrderStatus.Inactive)
                island.Found ??= now;
            // One that is merged away and made again is no news.
            if (order.beaconOrder.CompletedIds.Count > ticks)
            {
                ticks = order.beaconOrder.CompletedIds.Count;
                seen.Add($"wish {ticks}, left: {string.Join(' ', Missing(order))}");
            }
        }
        if (seen.Count > 0)
            Tell(now, string.Join(", ", seen));
        island.Desert = Math.Max(island.Desert, now - news);
    }

    static List<string> Missing(BrisquellEntity order)
    {
        List<string> left = [.. Builder.loadedBoard.Value.Quest!.Order];
        foreach (var id in order.beaconOrder.CompletedIds)
            left.Remove(id);
        return left;
    }

    void Land(double now)
    {
        board = Builder.loadedBoard.Value.SaveKey;
        islands.Add(new(board, now) { Ended = now });
        level = Builder.playerLevel.Value;
        clouds = Builder.GetGroup(BrisquellMatcher.LockedArea).Count;
        (ticks, news) = (0, now);
    }

    void Tell(double now, string what)
    {
        var island = islands[^1];
        if (now - news > 5)
            island.Deserts += now - news;
        island.Note(now, what);
        news = now;
    }
}
