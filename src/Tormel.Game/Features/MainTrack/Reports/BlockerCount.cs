using System.Text.Json.Serialization;

namespace Tormel.Game.Features.MainTrack.Reports;

/// <param name="Left">Nothing at the start of a level.</param>
sealed record BlockerCount(
    string Id,
    int Goal,
    [property: JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)] int? Left = null
);
