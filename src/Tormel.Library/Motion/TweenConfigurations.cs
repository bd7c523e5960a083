namespace Tormel.Library.Motion;

/// <summary>How a turn gets to its angle.</summary>
public enum RotateMode
{
    /// <summary>The short way round.</summary>
    Shortest,

    /// <summary>Through all degrees in between, full turns included.</summary>
    FullTurns,
}

/// <summary>What a move or a growth looks like, for files and views.</summary>
public sealed record Vector3TweenConfiguration
{
    public Vector3 Value { get; init; }
    public float Duration { get; init; } = 0.5f;
    public float Delay { get; init; }

    /// <summary>Share of the way by share of time, as points of a line.</summary>
    public IReadOnlyList<Vector2> Easing { get; init; } = [Vector2.Zero, Vector2.One];
}

public sealed record RotationFloatTweenConfiguration
{
    /// <summary>Degrees about the z axis.</summary>
    public float Value { get; init; }

    public RotateMode RotateMode { get; init; }
    public float Duration { get; init; } = 0.5f;
    public float Delay { get; init; }

    /// <inheritdoc cref="Vector3TweenConfiguration.Easing"/>
    public IReadOnlyList<Vector2> Easing { get; init; } = [Vector2.Zero, Vector2.One];
}

/// <summary>There, a rest, and on.</summary>
public sealed record Vector3StartEndTweenConfiguration(
    Vector3TweenConfiguration StartVector3TweenConfiguration,
    float SustainTime,
    Vector3TweenConfiguration EndVector3TweenConfiguration
);

/// <summary>A configuration that several views share by name.</summary>
public sealed record Vector3TweenConfigurationAsset(Vector3TweenConfiguration Configuration);

/// <inheritdoc cref="Vector3TweenConfigurationAsset"/>
public sealed record RotationFloatTweenConfigurationAsset(
    RotationFloatTweenConfiguration Configuration
);
