using Tormel.Game.Builder.Time;

namespace Tormel.Game.Builder.Boosts;

/// <summary>One of the helpers that take turns.</summary>
sealed class GenericHelper(IGenericBoostConfig data) : Helper
{
    public IGenericBoostConfig Data => data;

    /// <summary>It runs, or it is its turn to be offered: each has a minute, and those that can't be had are left out.</summary>
    public bool IsVisible => IsRunning || Visible == this;

    public static GenericHelper? Visible
    {
        get
        {
            var turns = Helpers.All.OfType<GenericHelper>().ToArray();
            var seconds = Math.Max(1, Configs.BrisquellGenericBoosters.ButtonVisibilitySeconds);
            var first = Contexts.sharedInstance.TotalSeconds / seconds;
            for (var i = 0; i < turns.Length; i++)
                if (turns[(first + i) % turns.Length] is { } helper && helper.IsOpen())
                    return helper;
            return null;
        }
    }
}
