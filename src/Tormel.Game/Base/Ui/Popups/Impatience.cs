namespace Tormel.Game.Base.Ui.Popups;

/// <summary>Hurries the entrance of a popup.</summary>
/// <param name="needsPress">False hurries it from the start.</param>
sealed class Impatience(PopupEntrance entrance, float speed, bool needsPress) : Behaviour
{
    protected override void OnUpdate()
    {
        if (needsPress && !Host.Current.Pointer.Down)
            return;
        entrance.Speed = speed;
        Enabled = false;
    }
}
