using System.Text.Json;
using System.Text.Json.Serialization;

namespace Tormel.Game.Base.Loading;

/// <summary>A measured step: bytes allocated, then milliseconds.</summary>
public readonly record struct ProfilingSnapshotItem(
    long Garbage,
    double Started,
    double Duration,
    string Name
);

public readonly record struct ProfilingFrameData(long Id, double Time);

/// <summary>What the start-up took, step by step and frame by frame.</summary>
public sealed class ProfilingSnapshot
{
    public double Duration { get; set; }
    public List<ProfilingSnapshotItem> Items { get; } = [];
    public List<ProfilingFrameData> Frames { get; } = [];

    public string ToJson() =>
        JsonSerializer.Serialize(this, ProfilingJson.Default.ProfilingSnapshot);
}

/// <summary>Written during the build: looking at the classes now would take longer than all steps together.</summary>
[JsonSourceGenerationOptions(GenerationMode = JsonSourceGenerationMode.Serialization)]
[JsonSerializable(typeof(ProfilingSnapshot))]
sealed partial class ProfilingJson : JsonSerializerContext;
