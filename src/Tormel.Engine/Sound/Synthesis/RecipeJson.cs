using System.Text.Json;
using System.Text.Json.Serialization;

namespace Tormel.Engine.Sound.Synthesis;

[JsonSourceGenerationOptions(
    ReadCommentHandling = JsonCommentHandling.Skip,
    AllowTrailingCommas = true,
    UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow
)]
[JsonSerializable(typeof(Dictionary<string, Instrument>))]
[JsonSerializable(typeof(Dictionary<string, Cue>))]
sealed partial class RecipeJson : JsonSerializerContext;
