/*
 * Builds a little scene of eight blocks in a cube of two by two by two and has it photographed for
 * a mode's offer. Of passes Build on as a callback and returns the name of the picture; Build
 * places and turns the blocks and gives each to Dress. A mode without a case there shows plain
 * arrow blocks in the colours of the palette.
 */
using Tormel.Game.Features.Modes.Framework;
using Tormel.Game.Features.Modes.Framework.Visuals;

namespace Tormel.Game.Features.Modes.Offers;

/// <summary>A handful of blocks as they look in a mode, photographed for its offer.</summary>
static class ModePictures
{
    /// <summary>
    /// One letter for each of the eight blocks, read by index; fewer would fail in Dress.
    /// </summary>
    const string Letters = "WORDSABC";

    static readonly Color paper = Color.Hex(0xFFF9EC);
    static readonly Color ink = Color.Hex(0x2A2257);
    /// <summary>
    /// One for each block, and each name twice, so that the picture consists of pairs.
    /// </summary>
    static readonly string[] pictures =
    [
        "star",
        "heart",
        "star",
        "gem",
        "heart",
        "crown",
        "gem",
        "crown",
    ];

    /// <summary>
    /// The order matters: Dress picks some of them by index, for cards, for kinds and for the race.
    /// </summary>
    static readonly Color[] colors =
    [
        Color.Hex(0xFF5550),
        Color.Hex(0x1C93FF),
        Color.Hex(0xFFA41B),
        Color.Hex(0x7B57F5),
        Color.Hex(0x12B886),
        Color.Hex(0xF2549B),
    ];

    /// <summary>The name under which it can be shown.</summary>
    public static string Of(GameModeConfig mode)
    {
        // The config's sprite name goes first; without one the mode's id serves as the name.
        var name = mode.OfferPopupImageSprite ?? mode.ModeId;
        Host.Current.Interface.Sprites.Photograph(name, () => Build(mode.ModeId));
        return name;
    }

    static SceneTree Build(string mode)
    {
        var scene = new SceneTree(static error => Log.Error($"{error}"));
        for (var i = 0; i < 8; i++)
        {
            var node = scene.Create("block");
            // The bits of i are the place: the lowest is x, the next z, the highest y. Block 6,
            // binary 110, stands at (0, 1, 1), and blocks 0 to 3 form the lower layer.
            node.LocalPosition = new(i & 1, i >> 2, i >> 1 & 1);
            // Blocks 0, 3 and 6 look another way than the rest, so the arrows don't all agree.
            node.LocalRotation = Rotations.Look(i % 3 == 0 ? Vector3.UnitX : -Vector3.UnitZ);
            Dress(node.Add(new ModelRenderer { HasArrow = true }), mode, i);
        }
        return scene;
    }

    static void Dress(ModelRenderer block, string mode, int i)
    {
        // Six colours for eight blocks: 6 and 7 begin again with the first two. The cases below
        // may replace the colour.
        block.Color = colors[i % colors.Length];
        switch (mode)
        {
            case "LetterBlocks":
                Card(block, colors[3], new($"{Letters[i]}", ink, 0.58f));
                break;
            case "PairMode":
                Card(block, colors[1], new("sticker:" + pictures[i], Color.White, 0.72f));
                break;
            // Three of the four upper blocks burn; the others match no case and stay plain.
            case "Contagious" when i is 4 or 5 or 7:
                (block.Model, block.HasArrow) = ("fire-block", false);
                block.Sign = new("icon:fire", Color.White, 0.8f);
                break;
            case "MatchBlocks":
                // Only three kinds: 0, 3 and 6 are alike, so are 1, 4 and 7, and 2 and 5 make a
                // pair.
                block.Color = colors[i % 3];
                block.Model = KindLooks.ModelFor(block.Color);
                break;
            case "ColoredBlocks":
                block.Model = KindLooks.ModelFor(block.Color);
                break;
            case "PvpMode":
                block.Color = colors[1 + i % 3];
                break;
        }
    }

    /// <summary>
    /// Replaces the colour that Dress set first. The mode's colour goes in as ArrowColor, although
    /// a card has no arrow.
    /// </summary>
    static void Card(ModelRenderer block, Color rim, SurfaceSign sign) =>
        (block.Color, block.HasArrow, block.Rim, block.ArrowColor, block.Sign) = (
            paper,
            false,
            0.125f,
            rim,
            sign
        );
}
