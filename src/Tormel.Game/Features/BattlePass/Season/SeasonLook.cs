using Tormel.Game.Blocks.Skins;

namespace Tormel.Game.Features.BattlePass.Season;

/// <summary>What dresses a season: everything else about its screens is the same for all.</summary>
/// <param name="Title">Key of its name in the texts.</param>
/// <param name="Notes">What the keys of its reminders begin with.</param>
/// <param name="SkinUnlockType">Where the skin screen files the skins that it gives.</param>
/// <param name="Icon">In one colour, all over its header.</param>
/// <param name="Sticker">On the blocks that hold tokens.</param>
/// <param name="Token">The toy that is collected.</param>
/// <param name="Mascot">The game's own figure in the season's clothes.</param>
/// <param name="Extra">Tiles of the second track.</param>
/// <param name="Hem">The foot of the header; without one it is round.</param>
public sealed record SeasonLook(
    string Title,
    string Notes,
    SkinUnlockType SkinUnlockType,
    string Icon,
    string Sticker,
    string Token,
    string Mascot,
    Color Top,
    Color Face,
    Color Lip,
    Color PaperTop,
    Color PaperBottom,
    Color Ink,
    Color Extra,
    Color ExtraInk,
    SeasonHem? Hem = null
);

/// <summary>A row of teeth: lace, grass, waves, icicles.</summary>
/// <param name="Lengths">Of one tooth after the other, again and again.</param>
/// <param name="Stripes">Colours between the hem and the header, from below.</param>
/// <param name="Dots">Holes as in lace.</param>
public sealed record SeasonHem(
    int Count,
    float[] Lengths,
    Color Color,
    bool IsPointed = false,
    Color[]? Stripes = null,
    bool Dots = false
);
