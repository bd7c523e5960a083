using Tormel.Game.Ui.Views;

namespace Tormel.Game.SpecialBlocks.PowerUps;

/// <summary>Says which block the tool in the player's hand wants.</summary>
[ViewAsset("PowerupHintView")]
sealed class ToolHintView : UiView
{
    const float FadeSeconds = 0.2f;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        foreach (var old in Root.Children.ToArray())
            old.Destroy();
        var note = new Panel { Padding = new(40, 28, 40, 28), Width = 760 };
        note.Put(Kit.Copy(entity.powerUpHint.Value));
        Root.Put(note.At(new(0.5f, 1), y: -330));
        Root.Alpha = 0;
        Timeline.In(Scope).Then(Tweens.Alpha(Root, 1, FadeSeconds));
    }
}
