/*
 * Runs ConditionalUiFeature by hand on one request whose answers the test switches between runs.
 * While both are false, the request must neither open nor go away.
 */
using Tormel.Game.Base.Ui.ConditionalViews;
using Xunit;

namespace Tormel.Tests.Ui;

public sealed class ConditionalViewTests : UiFixture
{
    [Theory]
    [InlineData(false, false, 0)]
    [InlineData(true, false, 1)]
    [InlineData(false, true, 0)]
    [InlineData(true, true, 0)]
    public void It_opens_once_when_it_may_unless_it_was_called_off(
        bool mayShow,
        bool isCalledOff,
        int shown
    )
    {
        var views = new ConditionalUiFeature(Contexts);
        var (may, off, opened) = (false, false, 0);
        var request = Contexts.game.CreateEntity();
        request.AddConditionalUiView(
            new(
                () => may,
                () => off,
                () =>
                {
                    opened++;
                    return request;
                }
            )
        );
        views.Execute();
        Assert.Equal(0, opened);
        (may, off) = (mayShow, isCalledOff);
        // Executed twice, so a request that stayed after opening would count 2. Being called off
        // wins over being allowed: the entity is then marked destroyed and nothing opens.
        views.Execute();
        views.Execute();
        Assert.Equal(shown, opened);
        Assert.Equal(
            (!mayShow && !isCalledOff, isCalledOff),
            (request.hasConditionalUiView, request.isDestroyed)
        );
    }
}
