namespace Tormel.Game.Features.SpecialBlocks.KeyBlocks;

/// <summary>A yellow block that takes its key along.</summary>
[ViewAsset("KeyBlock")]
sealed class KeyView : BlockAttachmentView
{
    protected override float BlockSize => 0;

    protected override void Build()
    {
        var body = Add("key-block");
        body.HasArrow = true;
        body.ArrowStyle = ArrowStyle.Badge;
        body.ArrowColor = Color.Hex(0x2A2257);
        body.Sign = new("icon:key", Color.Hex(0xFFD23F), 0.5f);
    }
}

/// <summary>A dark block with a yellow padlock. When the key has left, the padlock opens, shakes and drops off.</summary>
[ViewAsset("LockBlock")]
class LockView : BlockAttachmentView
{
    ModelRenderer body = null!;

    protected override float BlockSize => 0;

    protected override float EndSeconds => 2;

    protected virtual string Model => "lock-outer";

    protected virtual SurfaceSign Sign(string padlock) => new(padlock, Color.Hex(0xFFC531), 0.6f);

    protected override void Build()
    {
        body = Add(Model);
        body.Sign = Sign("icon:lock");
    }

    protected override void PlayEnd()
    {
        body.Sign = Sign("icon:unlock");
        Timeline
            .In(Scope)
            .Then(Tweens.ShakeRotation(Node, EndSeconds / 2, new(2), fade: false))
            .Then(Tweens.ShakeRotation(Node, EndSeconds / 2, new(4), fade: false));
    }
}

/// <summary>The safe among the locks.</summary>
[ViewAsset("KeyLockBlock")]
sealed class MiddleLockView : LockView
{
    protected override string Model => "lock-middle";

    protected override SurfaceSign Sign(string padlock) => new(padlock, Color.Hex(0x2A2257), 0.42f);

    protected override void PlayEnd()
    {
        base.PlayEnd();
        Scope.OnEnd(static () => TapticFeedbackService.Instance.Impact(ImpactFeedback.Heavy));
    }
}
