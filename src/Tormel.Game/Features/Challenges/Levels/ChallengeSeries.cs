using Tormel.Game.Base.Tuning;

namespace Tormel.Game.Features.Challenges.Levels;

/// <summary>
/// A number that grows from challenge to challenge: the first ones are listed, then the step changes evenly until it has its
/// last size at the last challenge.
/// </summary>
/// <param name="list">Numbers with commas between them; nothing if the first step is to lead from the beginning on.</param>
public sealed class ChallengeSeries(string list, int firstStep, int lastStep, int count)
{
    readonly int[] listed = Read(list);

    public IEnumerable<int> Values
    {
        get
        {
            var value = firstStep;
            for (var i = 0; i < count; i++)
                yield return value = i < listed.Length ? listed[i] : value + StepTo(i);
        }
    }

    int StepTo(int index)
    {
        float start = listed.Length > 1 ? listed[^1] - listed[^2] : firstStep;
        if (start >= lastStep)
            return (int)start;
        var progress = (index - listed.Length) / ((count - listed.Length) * 0.5f);
        var half = (lastStep - start) / 2;
        var step =
            start
            + (
                progress < 1
                    ? half * progress * progress
                    : -half * ((progress - 1) * (progress - 3) - 1)
            );
        return firstStep * (int)Math.Round((double)(step / firstStep), MidpointRounding.ToEven);
    }

    /// <summary>One mistake, and the list doesn't count.</summary>
    static int[] Read(string list)
    {
        if (list == "")
            return [];
        if (NumberList.Read(list.Split(',')) is { } numbers)
            return numbers;
        Log.Error($"Challenges: \"{list}\" is no list of numbers");
        return [];
    }
}
