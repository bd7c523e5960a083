namespace Tormel.Game.Base.Loading;

public interface ILoadingProgress
{
    /// <summary>Another step of the start-up has finished.</summary>
    void NextStep();
}
