using Tormel.Game.Blocks.Levels.Openers;

namespace Tormel.Game.Features.SpecialBlocks.PowerUps.Buttons;

/// <summary>Keeps the buttons of all tools up to date, also those that are hidden.</summary>
sealed class RefreshToolButtonsSystem(Contexts contexts) : IInitializeSystem, IExecuteSystem
{
    static readonly List<PowerUpButton> buttons = [];

    readonly GameContext game = contexts.game;

    static RefreshToolButtonsSystem() =>
        Statics.OnReset(static () =>
        {
            buttons.Clear();
            Lesson = null;
        });

    public static void Add(PowerUpButton button) => buttons.Add(button);

    public static void Remove(PowerUpButton button) => buttons.Remove(button);

    /// <summary>Shows the first use of a tool.</summary>
    public static Opener? Lesson { get; private set; }

    public void Initialize() =>
        Lesson = LevelOpeners.Add(
            order: 10,
            canOpen: static () => buttons.Exists(static button => button.IsToBeTaught),
            open: static () => buttons.Find(static button => button.IsToBeTaught)!.Teach()
        );

    public void Execute()
    {
        if (
            !game.hasCompletedLevels
            || !game.hasCurrentLevelMetaData
            || contexts.brisquell.isBrisquellGameActive
        )
            return;
        var isAvailable =
            game is { isAllFadeInComplete: true, isLevelComplete: false, isLevelFailed: false };
        if (game.isPowerUpsAvailable != isAvailable)
            game.isPowerUpsAvailable = isAvailable;
        foreach (var button in buttons)
            button.Refresh();
    }
}
