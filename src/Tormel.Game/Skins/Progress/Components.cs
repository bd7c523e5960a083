/// <summary>Levels won towards the next skin.</summary>
[Unique, Event(Any)]
public sealed class SkinProgressComponent : IComponent
{
    public int Value;
}

/// <summary>The skin that the bar leads to.</summary>
[Unique]
public sealed class SkinProgressCurrentSkinComponent : IComponent
{
    public string Value;
}

[Unique]
public sealed class SkinProgressPreviousSkinComponent : IComponent
{
    public string Value;
}

[Unique]
public sealed class ProgressionTrackStatusComponent : IComponent
{
    public int PreviousProgress;
    public int CurrentProgress;
}

/// <summary>The place on the track that comes next.</summary>
[Unique, Event(Any)]
public sealed class ProgressionTrackTargetIndexComponent : IComponent
{
    public int Value;
}
