namespace Tormel.Game.Ui.Texts;

/// <summary>
/// A picture with writing on it: the one for the player's language if there is one, else the one without a language.
/// </summary>
public sealed class LocalizedPicture : Picture
{
    readonly string name;

    public LocalizedPicture(string name)
    {
        this.name = name;
        Localize();
    }

    public void Localize()
    {
        var own = $"{name}_{LocalizationService.Instance.Language}";
        Sprite = Host.Current.Interface.Sprites.Find(own) != null ? own : name;
    }
}
