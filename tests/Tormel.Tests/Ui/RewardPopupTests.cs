/*
 * Closes a reward popup by five quick clicks on its button or by destroying its entity, and checks
 * that either way pays exactly once.
 */
using Tormel.Game.Base.Ui.Popups;
using Xunit;

namespace Tormel.Tests.Ui;

public class RewardPopupTests : UiFixture
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_reward_is_paid_once_however_the_popup_closes(bool byButton)
    {
        // The counter is static and outlives the popup, so the other row's payment would still be
        // in it.
        Payment.Paid = 0;
        var popup = Stage.Open<Payment>();
        Host.Run(1);
        if (byButton)
            for (var i = 0; i < 5; i++)
            {
                // The clicks after the first hit a popup that is already closing.
                Host.Pointer.Press(new(540, 960));
                Host.Pointer.Release(new(540, 960));
                Host.Run(0.04);
            }
        else
            popup.isDestroyed = true;
        Host.Run(1);
        Assert.False(popup.isEnabled);
        Assert.Equal(1, Payment.Paid);
    }

    sealed class Payment : RewardPopup
    {
        public static int Paid { get; set; }

        protected override void Build() => Add(Collect());

        protected override void Pay(int times) => Paid += times;
    }
}
