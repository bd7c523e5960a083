using System.Globalization;
using Tormel.Game.Builder.Analytics;
using Tormel.Game.Builder.Formats;

namespace Tormel.Game.Builder.Currencies;

/// <summary>
/// What the builder's player owns. Amounts change at once; icons that fly to a counter only follow. The coins can be those
/// of the main game.
/// </summary>
public static class CurrencyContextExtension
{
    extension(BrisquellContext builder)
    {
        public BigInteger GetCurrency(BrisquellCurrencyType type) =>
            builder.IsInWallet(type) ? CurrencyService.GetGoldCurrencyBalance()
            : builder.GetEntityWithCurrency(type) is { } entity ? entity.currency.Value
            : 0;

        public bool CanAfford(BrisquellCurrencyType type, BigInteger amount) =>
            builder.GetCurrency(type) >= amount;

        /// <summary>For the start of a game or world: the main game's wallet stays as it is.</summary>
        public void SetCurrency(BrisquellCurrencyType type, BigInteger amount) =>
            (builder.GetEntityWithCurrency(type) ?? builder.CreateEntity()).ReplaceCurrency(
                type,
                amount
            );

        /// <param name="source">Where in the builder, for the event log.</param>
        public void ReceiveCurrency(
            BrisquellCurrencyType type,
            string source,
            string details,
            BigInteger amount
        )
        {
            if (builder.IsInWallet(type))
                CurrencyService.AddGoldCurrency(amount.AsInt());
            else
                builder.SetCurrency(type, builder.GetCurrency(type) + amount);
            Tracking.Instance.TrackCurrencyReceived(
                type,
                source,
                details,
                amount,
                builder.GetCurrency(type)
            );
        }

        /// <summary>Something was bought or given: it is the player's, and its icons fly from the middle of the screen.</summary>
        public void Hand(
            BrisquellCurrencyType type,
            string source,
            string details,
            BigInteger amount
        )
        {
            builder.ReceiveCurrency(type, source, details, amount);
            builder.AnimateCurrency(
                type,
                amount,
                new(Screen.ColumnWidth / 2, Screen.ColumnHeight / 2, 0)
            );
        }

        /// <summary>False, and nothing is taken, when there is too little: then there is nothing to hand over.</summary>
        /// <param name="sound">The coins are heard.</param>
        public bool SpendCurrency(
            BrisquellCurrencyType type,
            string source,
            string details,
            BigInteger amount,
            bool sound = true,
            string boostDescription = ""
        )
        {
            if (!builder.CanAfford(type, amount))
                return false;
            if (builder.IsInWallet(type))
                CurrencyService.TryTakeGoldCurrency(amount.AsInt());
            else
                builder.SetCurrency(type, builder.GetCurrency(type) - amount);
            if (sound)
                Sounds.Play(builder.GetCurrencyConfig(type).SpendAudio);
            Tracking.Instance.TrackCurrencySpent(
                type,
                source,
                details,
                amount,
                builder.GetCurrency(type),
                boostDescription
            );
            return true;
        }

        public CurrencyConfig GetCurrencyConfig(BrisquellCurrencyType type) =>
            builder.GetEntityWithBrisquellCurrencyConfig(type)!.brisquellCurrencyConfig.Value;

        /// <summary>Lets icons fly from a point of the screen to the counter; none for an amount of 0.</summary>
        public void AnimateCurrency(
            BrisquellCurrencyType type,
            BigInteger amount,
            Vector3 source
        ) => builder.CreateEntity().AddCurrencyAnimation(type, amount, source, amount != 0);

        public void AnimateSoftCurrency(BigInteger amount, Vector3 source) =>
            builder.AnimateCurrency(BrisquellCurrencyType.SoftCurrency, amount, source);

        public void AnimateHardCurrency(BigInteger amount, Vector3 source) =>
            builder.AnimateCurrency(BrisquellCurrencyType.HardCurrency, amount, source);

        bool IsInWallet(BrisquellCurrencyType type) =>
            type == BrisquellCurrencyType.SoftCurrency && builder.isBrisquellUsingCvCurrency;
    }

    /// <summary>For the event log: coins soon need more digits than it has, so it gets the number of digits.</summary>
    public static long CurrencyToLong(BrisquellCurrencyType type, BigInteger amount) =>
        type == BrisquellCurrencyType.SoftCurrency
            ? amount.ToString(CultureInfo.InvariantCulture).Length
            : (long)amount;
}
