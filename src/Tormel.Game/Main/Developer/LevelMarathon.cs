using Tormel.Game.Blocks.Rules;
using Tormel.Game.Main.Developer.AutoPlay;

namespace Tormel.Game.Main.Developer;

/// <summary>Lets the bot win a number of levels and tells of each one that ends.</summary>
public sealed class LevelMarathon
{
    /// <summary>Game seconds after which a level counts as stuck.</summary>
    const double Patience = 600;

    readonly TormelGame game;
    readonly int levels;
    readonly Action<string> tell;
    AutoPlayCheats? bot;
    bool isTold;
    double levelBegan;

    public int Won { get; private set; }
    public bool IsStuck { get; private set; }

    /// <summary>All levels are won and the way to the next one is open, or there is no way on.</summary>
    public bool IsOver => IsStuck || (Won >= levels && !isTold);

    public LevelMarathon(TormelGame game, int levels, Action<string> tell)
    {
        this.game = game;
        this.levels = levels;
        this.tell = tell;
        levelBegan = game.Host.Clock.Time;
        game.Host.Scope.EveryStep(Step);
    }

    static string WhereItStands =>
        AutoClosePopups.Top is { } popup
            ? $"{popup.Name} is open"
            : $"{BlockService.BlockGroup.Count} blocks are left";

    void Step()
    {
        if (!game.IsReady || !Contexts.sharedInstance.game.hasCompletedLevels)
            return;
        if (bot == null)
        {
            bot = new AutoPlayCheats();
            bot.StartAutoPlay();
        }
        var world = Contexts.sharedInstance.game;
        var hasEnded = world.isLevelComplete || world.isLevelFailed;
        if (hasEnded && !isTold)
        {
            var result = world.isLevelComplete ? "won" : "failed";
            tell($"level {LevelService.CompletedLevels + 1} {result}");
            Won += world.isLevelComplete ? 1 : 0;
        }
        if (hasEnded != isTold)
            levelBegan = game.Host.Clock.Time;
        isTold = hasEnded;
        AutoClosePopups.Step();
        if (IsStuck || game.Host.Clock.Time - levelBegan <= Patience)
            return;
        IsStuck = true;
        tell($"level {LevelService.CompletedLevels + 1} doesn't go on: {WhereItStands}");
    }
}
