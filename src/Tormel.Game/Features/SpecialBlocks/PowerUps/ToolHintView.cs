using Tormel.Game.Base.Ui.BackKey;
using Tormel.Game.Blocks.Interface;

namespace Tormel.Game.Features.SpecialBlocks.PowerUps;

/// <summary>Says which block the tool in the player's hand wants. Escape puts the tool back.</summary>
[ViewAsset("PowerupHintView")]
sealed class ToolHintView : UiView
{
    const float FadeSeconds = 0.2f;

    /// <summary>Below all that stands over the pile, and hardly over its uppermost blocks.</summary>
    static readonly Spot place = new(new(0, 150), new(0, 410))
    {
        Pivot = new(0.5f, 1),
        NarrowPivot = new(0.5f),
    };

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        foreach (var old in Root.Children.ToArray())
            old.Destroy();
        var note = new Panel { Padding = new(28, 28, 28, 28), Width = 640 };
        note.Put(Kit.Copy(entity.powerUpHint.Value));
        Root.Put(note.On(place));
        Scope.OnBackKey(PowerupService.CancelPowerUpRequest);
        Root.Alpha = 0;
        Timeline.In(Scope).Then(Tweens.Alpha(Root, 1, FadeSeconds));
    }
}
