namespace Tormel.Game.Features.Skins.Collection;

static class SkinNews
{
    /// <summary>"New: Wood".</summary>
    /// <param name="name">The skin's name or its key.</param>
    public static string Of(string name)
    {
        var texts = Localization.Current;
        return $"{texts[Localization.KeySkinProgressUnlockedLabel]} {texts[name]}";
    }
}
