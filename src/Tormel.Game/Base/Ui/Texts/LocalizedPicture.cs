namespace Tormel.Game.Base.Ui.Texts;

/// <summary>
/// A picture with writing on it: the one for the player's language if there is one, else the one without a language.
/// </summary>
public sealed class LocalizedPicture : Picture
{
    readonly string key;

    /// <param name="key">The name of the picture, or a text key that says it.</param>
    public LocalizedPicture(string key)
    {
        this.key = key;
        Localize();
    }

    public void Localize()
    {
        var name = Localization.Current.Say(key);
        var own = $"{name}_{LocalizationService.Instance.Language}";
        var sprites = Host.Current.Interface.Sprites;
        if (sprites.Find(own) != null)
            Sprite = own;
        else if (sprites.Find(name) != null || Sprite.Length == 0)
            Sprite = name;
    }
}
