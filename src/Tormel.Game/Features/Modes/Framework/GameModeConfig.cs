using Tormel.Game.Base.Tuning;

namespace Tormel.Game.Features.Modes.Framework;

/// <summary>One mode: what players see of it, and the modules that it is made of.</summary>
public sealed record GameModeConfig
{
    /// <summary>Names the mode everywhere, in saved keys too.</summary>
    public required string ModeId { get; init; }
    public string ModeTrackingID { get; init; } = "";
    public string ModeTrackingLocationID { get; init; } = "";

    /// <summary>Key of the mode's name in the texts.</summary>
    public string ModeName { get; init; } = "";
    public string? OfferPopupImageSprite { get; init; }
    public string LocalizeTitleTextKey { get; init; } = "";
    public string LocalizeSubTitleTextKey { get; init; } = "";

    /// <summary>Once tried, the mode asks for a break card before it starts from an invitation.</summary>
    public RcValueReference<bool> RequireRvToPlay { get; init; } = new(false);

    /// <summary>Blocks take on colour when they are tapped, as on the main track.</summary>
    public bool ColorizeBlocksOnTapActive { get; init; }

    /// <summary>In the order in which they start and end.</summary>
    public IReadOnlyList<GameModeModule> Modules { get; init; } = [];
}
