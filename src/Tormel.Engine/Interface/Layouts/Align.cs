namespace Tormel.Engine.Interface.Layouts;

/// <summary>Where something stands in the room it has.</summary>
public enum Align
{
    Start,
    Center,
    End,

    /// <summary>Takes all the room.</summary>
    Stretch,
}
