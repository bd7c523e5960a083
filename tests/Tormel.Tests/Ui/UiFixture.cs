using Tormel.Engine;
using Tormel.Game.App.Systems;

namespace Tormel.Tests.Ui;

/// <summary>The frame's systems and all canvases, without a game.</summary>
public abstract class UiFixture : IDisposable
{
    readonly AppSystems systems;

    protected Host Host { get; } = GameHost.Start();
    protected Contexts Contexts { get; } = Contexts.sharedInstance;

    protected UiFixture()
    {
        systems = new AppSystems(Contexts, Host.MainThread);
        systems.Initialize();
        Host.Updated += () =>
        {
            systems.Execute();
            systems.Cleanup();
        };
    }

    public void Dispose()
    {
        systems.TearDown();
        Host.Dispose();
        GC.SuppressFinalize(this);
    }
}
