using Tormel.Game.Modes.Framework.Interface;
using Tormel.Game.Progression.Lives;
using Tormel.Game.Ui.Views;

namespace Tormel.Game.Modes.LetterBlocks;

/// <summary>The words to spell, and the lives for it.</summary>
[ViewAsset("LetterBlocksOverlay")]
sealed class LetterBlocksOverlayView : GameModeGameUiView, IAnyLetterBlocksCurrentWordListener
{
    LetterWord[] words = [];
    int current;
    int progress;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Root.Put(new LivesRow(Configs.LetterBlocks.LifeCategoryId).At(new(0.5f, 1), y: -84));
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
                words[current].Jump(Scope, progress - 1);
                break;
            case LetterBlockStatus.IncorrectInput:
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
        words =
        [
            .. Contexts.game.letterBlocksWordQueue.Value.Select(
                static (word, i) => new LetterWord(word, i)
            ),
        ];
        Root.Put([.. words]);
        current = 0;
        words[0].Show(0);
    }

    void GoOn()
    {
        words[current].Finish(Scope);
        if (current + 1 == words.Length)
            return;
        current++;
        foreach (var word in words.Skip(current))
            word.GoUp(Scope);
        words[current].Show(0);
    }
}
