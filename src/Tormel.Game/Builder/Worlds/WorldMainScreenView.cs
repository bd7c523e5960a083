using Tormel.Game.Ui.Views;

namespace Tormel.Game.Builder.Worlds;

/// <summary>The boards of a world as stations of a way.</summary>
[ViewAsset(Asset)]
public sealed class WorldMainScreenView : FullScreen
{
    public const string Asset = "WorldMainScreen";

    protected override string Title => "";

    protected override void Build() { }
}
