using Tormel.Game.Base.Tuning;

namespace Tormel.Game.Features.Tutorials.Films;

public enum FilmLook
{
    Plain,
    Ice,
    Slime,
    Gold,
    Stone,
}

/// <summary>One block of a film. Times are seconds of the film; 0 = never. A hand taps it when it leaves or bumps.</summary>
/// <param name="Way">Where its arrow points: one step on one axis, or nothing for a block without an arrow.</param>
/// <param name="Sign">Letters or numbers on its sides, instead of arrows.</param>
/// <param name="Model">A body of another form, in a colour of its own.</param>
/// <param name="Bursts">It vanishes where it stands.</param>
/// <param name="IsPushed">It moves because another one ran into it, without a tap.</param>
public sealed record FilmBlock(
    Vector3Int At,
    Vector3Int Way,
    FilmLook Look,
    string Sign,
    string? Model,
    Color? Color,
    float Comes,
    float Leaves,
    float Bumps,
    float Bursts,
    bool IsPushed
);

/// <summary>A short moving picture that explains a rule, over and over. `content/films/` has one file for each.</summary>
public sealed record Film(string Title, string Text, float Seconds, FilmBlock[] Blocks)
{
    static readonly Dictionary<string, Vector3Int> ways = new()
    {
        ["right"] = new(1, 0, 0),
        ["left"] = new(-1, 0, 0),
        ["up"] = new(0, 1, 0),
        ["down"] = new(0, -1, 0),
        ["front"] = new(0, 0, -1),
        ["back"] = new(0, 0, 1),
    };

    /// <summary>"IceBlocks" stands in "films/ice-blocks.json".</summary>
    public static Film Load(string key) =>
        TuningFile.Read(
            TuningFile.PathOf(key).Replace("tuning/", "films/"),
            static film => new Film(
                film["Title"].Text(),
                film["Text"].Text(),
                film["Seconds"].Float(),
                film["Blocks"].Array(static block => block.Object(ReadBlock))
            )
        );

    static FilmBlock ReadBlock(TuningObject block) =>
        new(
            block["At"].Vector3Int(),
            block.Optional("Way") is { } way ? ReadWay(way) : Vector3Int.Zero,
            block.Optional("Look")?.Enum<FilmLook>() ?? FilmLook.Plain,
            block.Optional("Sign")?.Text() ?? "",
            block.Optional("Model")?.Text(),
            block.Optional("Color")?.Color(),
            block.Optional("Comes")?.Float() ?? 0,
            block.Optional("Leaves")?.Float() ?? 0,
            block.Optional("Bumps")?.Float() ?? 0,
            block.Optional("Bursts")?.Float() ?? 0,
            block.Optional("IsPushed")?.Bool() ?? false
        );

    static Vector3Int ReadWay(TuningValue way) =>
        ways.TryGetValue(way.Text(), out var found)
            ? found
            : throw way.Wrong("one of " + string.Join(", ", ways.Keys));
}
