using Tormel.Engine;
using Tormel.Scenes;

namespace Tormel.Tests.Ui;

/// <summary>The frame's systems and all canvases, without a game.</summary>
public abstract class UiFixture : IDisposable
{
    protected Host Host { get; } = GameHost.Start();
    protected UiStage Stage { get; }
    protected Contexts Contexts => Stage.Contexts;

    protected UiFixture() => Stage = new(Host);

    public void Dispose()
    {
        Host.Dispose();
        GC.SuppressFinalize(this);
    }
}
