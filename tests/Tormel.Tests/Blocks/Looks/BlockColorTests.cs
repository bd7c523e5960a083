/*
 * Checks which colour and model a block skin picks for a block. GetTargetColor gets a colour set,
 * a type, a place and a rotation, and Shade reduces its answer to one number, so that the tests
 * can compare shares of a gradient. The last two tests cover the choice among several colour sets
 * and several models.
 */
using System.Numerics;
using Tormel.Engine.Maths;
using Tormel.Game.Blocks.Looks;
using Tormel.Game.Blocks.Rules;
using Xunit;

namespace Tormel.Tests.Blocks.Looks;

public sealed class BlockColorTests
{
    /// <summary>
    /// From black to white the red channel equals the place on the gradient, so a share of 0.4
    /// reads as 0.4.
    /// </summary>
    static readonly ColorGradient grey = new([Color.Black, Color.White]);

    /// <summary>
    /// The three parts of the place differ, so a result tells which of them was used.
    /// </summary>
    static float Shade(
        AccentType accent,
        BlockType type = BlockType.Fwd1X1,
        Vector3 euler = default
    ) =>
        BlockModelContainer
            .GetTargetColor(
                new(Color.White, accent, grey),
                type,
                new(0.3f, 0.6f, 0.9f),
                Rotations.FromEuler(euler)
            )
            .R;

    /// <summary>
    /// The six ways a block can point are spread evenly over the gradient, 0.2 apart from 0 to 1.
    /// </summary>
    [Theory]
    [InlineData(0, 90, 0)]
    [InlineData(0, -90, 0.2f)]
    [InlineData(-90, 0, 0.4f)]
    [InlineData(90, 0, 0.6f)]
    [InlineData(0, 0, 0.8f)]
    [InlineData(0, 180, 1)]
    public void The_way_out_decides_the_colour(float x, float y, float share) =>
        Assert.Equal(share, Shade(AccentType.Direction, euler: new(x, y, 0)), 1e-3f);

    [Fact]
    public void So_may_place_height_and_size()
    {
        // Both gradient accents give 0.6, the middle part of the place, which is the height.
        // Volume ignores the place and goes by the block's type.
        Assert.Equal(0.6f, Shade(AccentType.Gradient), 1e-3f);
        Assert.Equal(0.6f, Shade(AccentType.GradientStraight), 1e-3f);
        Assert.Equal(0.2f, Shade(AccentType.Volume, BlockType.Fwd1X2), 1e-3f);
        Assert.Equal(0.4f, Shade(AccentType.Volume, BlockType.Fwd2X2), 1e-3f);
        Assert.Equal(0.1f, Shade(AccentType.Volume, BlockType.Linked4), 1e-3f);
    }

    [Fact]
    public void Levels_take_the_colour_sets_in_turn_and_a_type_may_have_its_own_colour()
    {
        RandomService.CreateRandomServices(1);
        var red = new Color(1, 0, 0);
        ColorSet[] sets =
        [
            new(Color.White, AccentType.Direction, grey),
            new(Color.Black, AccentType.Direction, grey, [new(BlockType.Static1X1, red)]),
            new(red, AccentType.Direction, grey),
        ];
        var skin = new BlockModelContainer(sets);
        // The count starts over at the end of the list: 7 with three sets leaves 1, the second
        // set.
        Assert.Equal(sets[1], skin.SetOf(7));
        // The type's own red wins over the gradient, whatever the direction would have given.
        Assert.Equal(
            red,
            BlockModelContainer.GetTargetColor(
                sets[1],
                BlockType.Static1X1,
                default,
                Quaternion.Identity
            )
        );
        // Without sets there is nothing to take turns with, and the answer is null instead of a
        // division by zero.
        Assert.Null(new BlockModelContainer([]).SetOf(3));
    }

    [Fact]
    public void A_type_with_several_models_takes_the_one_that_the_layout_wants()
    {
        var (plain, fancy) = (new ModelAsset("plain"), new ModelAsset("fancy"));
        var skin = new BlockModelContainer(
            [],
            Models: [new("a", BlockType.Fwd1X1, plain), new("b", BlockType.Fwd1X1, fancy)]
        );
        // Index 2 is past the two models and comes round to the first. A linked block finds the
        // models listed for the single block, while a type with no match gets null.
        Assert.Equal(plain, skin.GetModel(BlockType.Fwd1X1, 2));
        Assert.Equal(fancy, skin.GetModel(BlockType.Linked3, 1));
        Assert.Null(skin.GetModel(BlockType.Fwd2X2, 0));
    }
}
