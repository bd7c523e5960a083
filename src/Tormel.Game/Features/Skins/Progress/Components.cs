/// <summary>Percent of the way to the next prize of the skin track.</summary>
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

/// <summary>The way to the next prize before and after the last win.</summary>
[Unique]
public sealed class ProgressionTrackStatusComponent : IComponent
{
    public int PreviousProgress;
    public int CurrentProgress;
}

/// <summary>Number of prizes reached on the track; the next one has this index.</summary>
[Unique, Event(Any), Saved("Tormel.ProgressionTrack.Index", 0)]
public sealed class ProgressionTrackTargetIndexComponent : IComponent
{
    public int Value;
}
