/*
 * Measures a large level in three states: with plain blocks, with every special rule put on it,
 * and while a bomb goes off in it. One game runs through all of them, so the order counts: the
 * plain frame is timed before the rules are added, and the blast comes last because it removes
 * blocks. Explode takes a bomb, throws it at the centre of the level and times each step that
 * follows.
 */
using Tormel.Engine;
using Tormel.Engine.Storage;
using Tormel.Game.Base.Tuning;
using Tormel.Game.Blocks.Interface;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.SpecialBlocks.Bombs;
using Tormel.Game.Features.SpecialBlocks.PowerUps;
using Tormel.Game.Main;
using Tormel.Game.Main.Developer;
using Tormel.Scenes;

namespace Tormel.Bench.Play;

/// <summary>A large level with every special rule at once, and a bomb in the middle of it.</summary>
sealed class SpecialBlocks : ISection
{
    /// <summary>The largest.</summary>
    const int Level = 270;

    const double SecondsOfBlast = 2;

    public string Name => "Special blocks";

    public string Floor =>
        "the same level with plain blocks only; for the blast, the time that a step has";

    public string Rest =>
        "what glitters, flickers and looks at the player is moved in each step; once a second the main screen writes its "
        + "notes anew, and that isn't counted as steady";

    public void Run(Report report)
    {
        var store = new MemoryStore();
        // Level 269 is saved as won before the game starts, since the game reads its progress from
        // this store.
        SavedProgress.SetWon(store, Level - 1);
        using var game = TormelGame.Start(new() { Store = store, ContentFolder = Folders.Content });
        var player = new Player(game);
        player.WaitForQuietLevel();
        player.Wait(20);
        var plain = GameFrames.TimeOfIdleFrame(() => game.Step());
        EveryRule.PutOnLevel(player);
        report.Figure(
            $"{BlockService.BlockGroup.Count} blocks at rest, with all rules",
            GameFrames.TimeOfIdleFrame(() => game.Step()),
            "µs",
            plain
        );
        report.Figure(
            "  what a steady frame allocates",
            GameFrames.UsualGarbage(() => game.Step()),
            "bytes",
            0
        );

        RemoteConfig.GetInstance().Add("bench", """{"TormelBomb_ExplosionRadius":"2.8"}""");
        ConfigCatalog.Instance.UpdateRemoteConfigs();
        // The first one compiles what later ones use.
        Explode(game, player);
        // The first blast changed the level, so the rules are put on again before the blast that
        // is reported.
        EveryRule.PutOnLevel(player);
        var (blocks, slowest) = Explode(game, player);
        report.Figure(
            $"the slowest step while a bomb throws out {blocks} blocks",
            slowest,
            "µs",
            Host.StepSeconds * 1e6
        );
    }

    /// <summary>
    /// Blocks is the drop in the group's count from before the bomb is taken to the end of the
    /// watched steps, so a block that leaves for another reason in that time counts too.
    /// </summary>
    static (int Blocks, double Slowest) Explode(TormelGame game, Player player)
    {
        var before = BlockService.BlockGroup.Count;
        PowerupService.Take(PowerupType.Bomb);
        player.Wait(0.5);
        var world = Contexts.sharedInstance.game;
        // First throws if no entity carries a bomb, so the wait above must be long enough for it
        // to appear.
        var bomb = world.GetGroup(GameMatcher.BlockBomb).First();
        var from = bomb.view.Value.Node.Position;
        var to = world.levelBounds.Value.Center;
        bomb.ReplaceThrowData(new ThrowData(from, (from + to) / 2, to, 0.5f));
        var slowest = 0.0;
        // The counter is a double, so a broken quotient is rounded up: 2.5 would give three steps,
        // at 2.5, 1.5 and 0.5.
        for (var steps = SecondsOfBlast / Host.StepSeconds; steps > 0; steps--)
            slowest = Math.Max(slowest, Report.TimeOf(() => game.Step()));
        return (before - BlockService.BlockGroup.Count, slowest);
    }
}
