using Tormel.Game.Blocks.Interface;

namespace Tormel.Game.Features.SpecialBlocks.PowerUps;

/// <summary>
/// A power-up of the side bar: what tells it from the others. Stock, price, rest and button are the same for all.
/// </summary>
/// <param name="icon">On its button.</param>
/// <param name="logName">For the event log.</param>
abstract class Tool(PowerupType type, string icon, string logName)
{
    static readonly TimeSpan second = TimeSpan.FromSeconds(1);

    public PowerupType Type => type;
    public string Icon => icon;
    public string LogName => logName;

    public abstract ToolRules Rules { get; }

    /// <summary>Null before the first time.</summary>
    public abstract DateTime? LastUsed { get; set; }

    /// <summary>The player holds it and still has to choose a block.</summary>
    public virtual bool IsInHand => false;

    /// <summary>It can't be taken again before it has done its work.</summary>
    public virtual bool IsAtWork => false;

    protected static GameContext Game => Contexts.sharedInstance.game;

    static DateTime Now => Host.Current.Clock.UtcNow;

    /// <summary>The share of its rest that is still to come; 0 = it is ready.</summary>
    public float Rest
    {
        get
        {
            var all = Configs.Tormel.PowerupsUseGeneralCooldown
                ? Configs.Tormel.PowerupsGeneralCooldown
                : Rules.RestSeconds;
            if (all <= 0 || LastUsed is not { } last)
                return 0;
            var left = all - (float)((Now - last) / second);
            return Math.Clamp(left / all, 0, 1);
        }
    }

    /// <summary>Puts it into the player's hand, or to work if it needs no block.</summary>
    public abstract void Take();

    /// <summary>Shows its first use; false when the level doesn't suit that.</summary>
    /// <param name="button">Where it is taken from.</param>
    /// <param name="done">To be called when the player has done it.</param>
    public virtual bool Teach(Element button, Action done) => false;

    /// <summary>A clock that was set back must not let it rest for years.</summary>
    public void CheckClock()
    {
        if (LastUsed > Now)
        {
            Log.Warn($"last {type} time on disk was in the future.. setting it to now");
            LastUsed = Now;
        }
    }

    /// <summary>One less in stock, and its rest begins.</summary>
    protected void Spend()
    {
        PowerupService.RemovePowerUps(type, 1);
        LastUsed = Now;
        Game.ReplacePowerUpsUsed((Game.hasPowerUpsUsed ? Game.powerUpsUsed.Value : 0) + 1);
        if (LevelService.IsMainTrack)
            PowerupService.UsedOnLevel[Game.currentLevelMetaData.Level]++;
        PowerupService.TrackPowerupUsed(type);
    }
}
