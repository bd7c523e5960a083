namespace Tormel.Game.Features.BattlePass.Popups;

/// <summary>A few rewards side by side, and how many more there are.</summary>
static class PrizeRow
{
    const int Most = 3;

    public static Well Of(IEnumerable<BattlePassEntity> rewards)
    {
        var all = rewards.Select(BattlePassService.FaceOf).ToArray();
        var row = Kit.Well();
        foreach (var (picture, text) in all.Take(Most))
        {
            // Names are longer than numbers.
            var size = char.IsDigit(text[0]) ? 38 : 32;
            row.Put(
                Kit.Column(
                        Kit.Icon(picture, 120),
                        Kit.Text(text, new(size, FontWeight.Black, Tones.Ink), TextAlign.Center)
                    )
                    .Growing()
            );
        }
        if (all.Length > Most)
            row.Put(Kit.CardTitle($"+{all.Length - Most}"));
        return row;
    }
}
