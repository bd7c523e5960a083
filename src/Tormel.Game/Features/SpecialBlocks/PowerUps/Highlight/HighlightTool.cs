using Tormel.Game.Blocks.Interface;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.Tutorials.Overlays;

namespace Tormel.Game.Features.SpecialBlocks.PowerUps.Highlight;

/// <summary>
/// For a while all ordinary blocks shine that can leave now. Where there are none, what else brings the level on shines.
/// </summary>
sealed class HighlightTool() : Tool(PowerupType.Highlight, "bulb", "highlight")
{
    public override ToolRules Rules => ToolRules.Of(Configs.TormelPowerUpHighlight);

    public override DateTime? LastUsed
    {
        get => Game.hasLastTimeHighlightWasUsed ? Game.lastTimeHighlightWasUsed.Value : null;
        set => Game.ReplaceLastTimeHighlightWasUsed(value!.Value);
    }

    public override bool IsAtWork => Game.isUseHighlight;

    static GameEntity[] Useful
    {
        get
        {
            var useful = BlockService.BlockGroup.Where(BlockService.IsWorthATap).ToArray();
            var plain = Array.FindAll(useful, static block =>
                BlockRoles.IsPlain(block) && BlockService.CanLeave(block)
            );
            return plain.Length > 0 ? plain : useful;
        }
    }

    public override void Take()
    {
        Spend();
        Sounds.Play(Sound.ItemFound);
        Game.isUseHighlight = true;
        foreach (var block in Useful)
            BlockAttachment.Create<HighlightView>(block);
        // It rests as long as it shines, whatever becomes of the level.
        Host.Current.Scope.After(
            Rules.RestSeconds,
            static () => Game.isUseHighlight = false,
            "highlight",
            unscaled: true
        );
    }

    public override bool Teach(Element button, Action done)
    {
        OverlayTutorialService.Start("HighlightTutorialOverlay", (button, () =>
            {
                Take();
                done();
            }));
        return true;
    }
}
