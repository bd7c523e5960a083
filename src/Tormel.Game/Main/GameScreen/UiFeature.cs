namespace Tormel.Game.Main.GameScreen;

/// <summary>The interface over the pile.</summary>
public sealed class UiFeature : Feature
{
    public UiFeature(Contexts contexts)
    {
        Add(new OnModalDestroyedSystem(contexts));
        Add(new ResolveHideGameUiSystem(contexts));
    }
}
