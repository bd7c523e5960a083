using System.Text;
using System.Text.Json;

namespace Tormel.Game.App.Loading;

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

    /// <summary>Written by hand: a serialiser would take longer to warm up than all steps together.</summary>
    public string ToJson()
    {
        using var text = new MemoryStream();
        using (var writer = new Utf8JsonWriter(text))
        {
            writer.WriteStartObject();
            writer.WriteNumber(nameof(Duration), Duration);
            writer.WriteStartArray(nameof(Items));
            foreach (var item in Items)
            {
                writer.WriteStartObject();
                writer.WriteNumber("Garbage", item.Garbage);
                writer.WriteNumber("Started", item.Started);
                writer.WriteNumber(nameof(item.Duration), item.Duration);
                writer.WriteString("Name", item.Name);
                writer.WriteEndObject();
            }
            writer.WriteEndArray();
            writer.WriteStartArray(nameof(Frames));
            foreach (var frame in Frames)
            {
                writer.WriteStartObject();
                writer.WriteNumber("Id", frame.Id);
                writer.WriteNumber("Time", frame.Time);
                writer.WriteEndObject();
            }
            writer.WriteEndArray();
            writer.WriteEndObject();
        }
        return Encoding.UTF8.GetString(text.ToArray());
    }
}
