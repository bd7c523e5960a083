/*
 * Shows the level, the lives and the queue of words, and follows the mode through the event of the
 * current word. WordStart builds the queue anew, right and wrong letters change the word in front,
 * and a finished word makes those behind it move up. The view keeps its own index and progress,
 * which stay in step only if it gets each event in order.
 */
using Tormel.Game.Features.Modes.Framework.Interface;
using Tormel.Game.Features.Modes.Framework.Levels;
using Tormel.Game.Features.Progression.Lives;

namespace Tormel.Game.Features.Modes.LetterBlocks;

/// <summary>The mode's level with the lives for it, and the words to spell.</summary>
[ViewAsset("LetterBlocksOverlay")]
sealed class LetterBlocksOverlayView : GameModeGameUiView, IAnyLetterBlocksCurrentWordListener
{
    readonly List<LetterWord> words = [];
    Element queue = null!;
    int current;
    /// <summary>
    /// Progress as of the last event, needed because a wrong letter arrives with progress 0.
    /// </summary>
    int progress;

    protected override void Build()
    {
        words.Clear();
        var level = Title(
            Localization.Current.GameMenuLevel($"{LevelGameModeModuleService.CurrentLevel + 1}")
        );
        level.Width = level.FullWidth;
        Places.Title.Put(Kit.Row(level, new LivesRow(Configs.LetterBlocks.LifeCategoryId)));
        Places.UnderTitle.Put(queue = new Element("words").Sized(1000, LetterWord.QueueHeight));
        Scope.Listen<IAnyLetterBlocksCurrentWordListener>(this);
    }

    public void OnAnyLetterBlocksCurrentWord(
        GameEntity entity,
        string word,
        int progress,
        LetterBlockStatus status
    )
    {
        switch (status)
        {
            case LetterBlockStatus.WordStart:
                Begin();
                break;
            case LetterBlockStatus.CorrectInput:
                words[current].Show(progress);
                // The event counts letters done, so the one just found is at progress - 1.
                words[current].Jump(Scope, progress - 1);
                break;
            case LetterBlockStatus.IncorrectInput:
                // The field, not the parameter: with two letters right and the third wrong it
                // still holds 2, and Shake colours three tiles.
                words[current].Shake(Scope, this.progress);
                break;
            default:
                GoOn();
                break;
        }
        this.progress = progress;
    }

    void Begin()
    {
        foreach (var old in words)
            old.Destroy();
        words.Clear();
        words.AddRange(
            Contexts.game.letterBlocksWordQueue.Value.Select(
                static (word, i) => new LetterWord(word, i)
            )
        );
        queue.Put([.. words]);
        current = 0;
        words[0].Show(0);
    }

    void GoOn()
    {
        words[current].Finish(Scope);
        // The last word has nothing behind it, so current stays on it. Finished words remain in
        // the list until Begin destroys them.
        if (current + 1 == words.Count)
            return;
        current++;
        foreach (var word in words.Skip(current))
            word.GoUp(Scope);
        words[current].Show(0);
    }
}
