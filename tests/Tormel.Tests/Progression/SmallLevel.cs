using Tormel.Engine.Storage;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Blocks.Levels.Saving;
using Tormel.Game.Blocks.Rules;
using Xunit;

namespace Tormel.Tests.Progression;

/// <summary>A game that goes on with the last few blocks of a level, so that its end comes at once.</summary>
static class SmallLevel
{
    static readonly BlockData[] threeBlocks =
    [
        new(new(0, 0, 0), BlockType.Fwd1X1),
        new(new(2, 0, 0), BlockType.Fwd1X1),
        new(new(1, 1, 0), BlockType.Fwd1X1),
    ];

    /// <param name="level">Levels won before, which is also the number of the level counted from 0.</param>
    public static PlayedGame At(
        int level,
        Action<MemoryStore>? prepare = null,
        string? remoteValues = null
    ) => Of(level, threeBlocks, prepare, remoteValues);

    /// <summary>These blocks are all that is left of the level.</summary>
    public static PlayedGame Of(
        int level,
        BlockData[] blocks,
        Action<MemoryStore>? prepare = null,
        string? remoteValues = null,
        string? content = null
    )
    {
        var store = PlayedGame.At(level);
        store.SetString(
            $"Tormel.LevelStateSave.Level_{level}",
            SafeJson.ToText(new LevelStateSave { RemainingBlocks = blocks })
        );
        prepare?.Invoke(store);
        var played = new PlayedGame(store, remoteValues, content);
        Assert.True(played.Player.WaitForLevel());
        return played;
    }

    /// <summary>Lets all blocks go and waits for a popup.</summary>
    public static void Clear<TPopup>(this PlayedGame played)
        where TPopup : ModalStageView
    {
        played.ClearUntil(0);
        Assert.True(played.Player.WaitFor(static () => ModalService.Instance.HasPopup<TPopup>()));
    }
}
