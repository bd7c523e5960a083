namespace Tormel.Game.Ui;

/// <summary>Screens, popups and views, whatever game is played.</summary>
public sealed class UIEcsFeature : Feature
{
    public UIEcsFeature(Contexts contexts) { }
}
