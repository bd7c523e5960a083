using Tormel.Engine;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.Modes;
using Tormel.Game.Features.Modes.Endless;
using Tormel.Game.Main;
using Tormel.Game.Main.Developer;

namespace Tormel.Scenes;

/// <summary>
/// Somebody who plays the endless mode for as long as it takes: a free block every now and then, the whole layer when that
/// can be had, and whatever opens gets its plain answer.
/// </summary>
public sealed class EndlessPlayer(TormelGame game, double secondsPerTap = 1)
{
    /// <summary>Tries to hurry a popup that is still moving in only make it slower.</summary>
    const int StepsPerAnswer = 10;

    readonly long stepsPerTap = Math.Max(1, (long)(secondsPerTap / Host.StepSeconds));

    static GameContext World => Contexts.sharedInstance.game;

    /// <summary>Popups that opened on the way, by their names.</summary>
    public HashSet<string> Seen { get; } = [];

    public bool Enter()
    {
        ModeStarts.All["endless"]();
        var player = new Player(game);
        player.Wait(0.5);
        return player.WaitForLevel();
    }

    /// <summary>What the player does before the next step.</summary>
    public void Act()
    {
        var frame = game.Host.Clock.Frame;
        if (ModalService.Instance.HasAnyModalUi)
        {
            if (AutoClosePopups.Top is { } popup)
                Seen.Add(popup.GetType().Name);
            if (frame % StepsPerAnswer == 0)
                AutoClosePopups.Step();
        }
        else if (frame % stepsPerTap == 0)
            Tap();
    }

    static void Tap()
    {
        if (World.isEndlessLayerClearRequested)
            return;
        if (World is { hasEndlessLayerClearProgress: true, endlessLayerClearProgress.Value: >= 1 })
            World.isEndlessLayerClearRequested = true;
        else if (FindBlock() is { } block)
            block.isClickedBlock = true;
    }

    /// <summary>One of the top layer that a tap takes out.</summary>
    public static GameEntity? FindBlock() => FindLayer().Find(BlockService.IsWorthATap);

    /// <summary>What is left of the top layer.</summary>
    public static List<GameEntity> FindLayer() =>
        [
            .. World
                .GetGroup(EndlessService.LayeredBlocksMatcher)
                .Where(static block => block is { endlessLayer.Value: 0, hasMove: false }),
        ];
}
