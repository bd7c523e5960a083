namespace Tormel.Game.Base.Texts;

/// <summary>The place in a race: "1st", "22nd"; "1." in German, "1er" in French.</summary>
public static class PlaceText
{
    /// <summary>Languages with so many endings go on by the last digit: 21st, but 11th.</summary>
    const int EnglishEndings = 4;

    public static string Of(int place)
    {
        var suffixes = Localization.Current.PlaceSuffixes.Split(',');
        var goesOn = suffixes.Length == EnglishEndings && place % 100 is < 11 or > 13;
        var ending = goesOn ? place % 10 : place;
        return place
            + (ending > 0 && ending < suffixes.Length ? suffixes[ending - 1] : suffixes[^1]);
    }
}
