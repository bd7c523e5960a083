using System.Numerics;
using Tormel.Engine.Maths;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Camera;
using Tormel.Game.Builder.Currencies;
using Tormel.Scenes.Builder;
using Xunit;

namespace Tormel.Tests.Builder;

/// <summary>The builder, opened on one of its boards. What stands there can be cleared away to try out something.</summary>
sealed class OpenBoard : IDisposable
{
    public PlayedGame Game { get; }
    public BuilderPlayer Hand { get; private set; }

    public static Contexts Contexts => Contexts.sharedInstance;
    public static BrisquellContext Builder => Contexts.brisquell;

    public OpenBoard(int world = 0, int board = 0, int level = 2, string? remoteValues = null)
    {
        Game = new PlayedGame(PlayedGame.At(50), remoteValues);
        Game.Player.WaitForLevel();
        BuilderPlayer.Settle(world, board, level);
        Hand = new(Game.Game.Host, Game.Player);
        Hand.Enter();
        // Nothing is new to this player, so that no portrait comes between.
        foreach (var id in Builder.configMap.ObjectsThatAppearInJournal)
            Builder.discoveredObjects.Value.Add(id);
        // A word about what is new on the board comes a little later.
        Game.Player.Wait(1);
        Hand.PlayUntil(static () => !ModalService.Instance.HasAnyModalUi, 10);
    }

    /// <summary>The power goes, and the player comes back.</summary>
    public void Crash()
    {
        Game.Crash();
        Game.Player.WaitForLevel();
        Hand = new(Game.Game.Host, Game.Player);
        Hand.Enter();
    }

    /// <summary>The player closes the game and comes back after a time; one below zero sets the clock back.</summary>
    public void Return(TimeSpan after, bool crashes = false)
    {
        Game.StartsAt = Game.Game.Host.Clock.UtcNow + after;
        if (crashes)
            Game.Crash();
        else
            Game.Restart();
        Game.Player.WaitForLevel();
        Hand = new(Game.Game.Host, Game.Player);
        Hand.Enter();
    }

    /// <summary>Away with all that stands on the board, and with the clouds and brambles over it.</summary>
    public void Clear()
    {
        foreach (var thing in Things())
            thing.LeaveBoard(Builder);
        foreach (var area in Builder.GetGroup(BrisquellMatcher.LockedArea))
            area.isDestroyed = true;
        Builder.ReplaceLockedAreaMap([]);
        Builder.ReplaceVineAreaMap([]);
        Game.Step(2);
    }

    public static BrisquellEntity Put(string id, int x, int y, int stack = 1)
    {
        var thing = BoardGenerator.CreateBoardObject(Contexts, id, new(x, y))!;
        thing.ReplaceStackSize(stack);
        return thing;
    }

    /// <summary>A crate with this in it, in this order.</summary>
    public static BrisquellEntity PutCrate(int x, int y, params string[] loot)
    {
        var crate = Put("crate-1", x, y, loot.Length);
        crate.ReplaceLootData(loot);
        return crate;
    }

    /// <summary>Puts something that goes together with nothing on every free cell but so many.</summary>
    public static void Fill(int butFor)
    {
        for (var free = GridService.GetEmptyTilesCount(Builder); free > butFor; free--)
            if (
                GridService.TryGetNearestEmptyGridPosition(
                    Builder,
                    new(0, 0),
                    Vector2Int.One,
                    out var cell
                )
            )
                Put("home-4", cell.X, cell.Y);
    }

    public static BrisquellEntity? At(int x, int y) =>
        Builder.GetEntityWithBoardPosition(new(x, y));

    public static IEnumerable<BrisquellEntity> Things(string? id = null) =>
        Builder
            .GetGroup(
                BrisquellMatcher
                    .AllOf(BrisquellMatcher.ObjectId, BrisquellMatcher.BoardPosition)
                    .NoneOf(BrisquellMatcher.Destroyed)
            )
            .GetEntities()
            .Where(thing => id == null || thing.objectId.Value == id);

    public static int Coins
    {
        get => (int)Builder.GetCurrency(BrisquellCurrencyType.SoftCurrency);
        set => Builder.SetCurrency(BrisquellCurrencyType.SoftCurrency, value);
    }

    public static int Gems
    {
        get => (int)Builder.GetCurrency(BrisquellCurrencyType.HardCurrency);
        set => Builder.SetCurrency(BrisquellCurrencyType.HardCurrency, value);
    }

    public static Vector2 PointOf(BrisquellEntity thing) => PointOf(thing.brisquellPosition3.Value);

    public static Vector2 PointOf(int x, int y) =>
        PointOf(GridService.GridToWorld(new Vector2Int(x, y)));

    static Vector2 PointOf(Vector3 place)
    {
        var point = BoardCamera.WorldToScreen(Builder, place);
        return new(point.X, point.Y);
    }

    /// <summary>Taps where the thing stands, and waits for what flies.</summary>
    public void Tap(BrisquellEntity thing, double wait = 0.5)
    {
        Game.Player.Tap(PointOf(thing));
        Game.Player.Wait(wait);
    }

    public void Drag(BrisquellEntity thing, Vector2 to, double wait = 0.5)
    {
        var from = PointOf(thing);
        Game.Player.Drag(from, to - from);
        Game.Player.Wait(wait);
    }

    /// <summary>Nothing may have failed unseen.</summary>
    public void Dispose()
    {
        Game.Dispose();
        Assert.Empty(Game.Errors);
    }
}
