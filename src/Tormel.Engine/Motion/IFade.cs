namespace Tormel.Engine.Motion;

/// <summary>Something whose whole picture can fade.</summary>
public interface IFade
{
    float Alpha { get; set; }
}
