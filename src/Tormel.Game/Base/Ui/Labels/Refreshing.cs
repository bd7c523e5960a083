namespace Tormel.Game.Base.Ui.Labels;

/// <summary>Brings an element up to date some times a second: <c>card.Add(new Refreshing(Refresh))</c>.</summary>
public sealed class Refreshing(Action refresh) : Behaviour
{
    const int Frames = 6;

    protected override void OnEnable() => refresh();

    protected override void OnUpdate()
    {
        if (Host.Current.Clock.Frame % Frames == 0)
            refresh();
    }
}
