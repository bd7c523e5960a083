using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.Skins.Collection;
using Tormel.Game.Features.Skins.Pictures;

namespace Tormel.Game.Features.Skins.Progress;

/// <summary>One prize of the track.</summary>
/// <param name="Skin">What it is when it is a skin.</param>
public sealed record SkinTrackStop(ProgressionTrackElementData Data, SkinData? Skin)
{
    /// <summary>The skin of a theme is given, not offered.</summary>
    public bool IsFree => Skin?.Id == ProgressiveService.ProgressSkinId;

    public string Icon =>
        Skin == null
            ? Data.DefaultTrackItemIcon
            : Skin.ProgressIconOverride ?? SkinPicture.Of(Skin);

    /// <summary>What it turns out to be.</summary>
    public string Prize => Skin == null ? Data.DefaultInfoBoxIcon : SkinPicture.Of(Skin);
}

/// <summary>The part of the track around the player, as a win has moved it.</summary>
/// <param name="TargetIndex">The prize that the way leads to; all before it are reached.</param>
/// <param name="Before">Percent of the way to it before the win.</param>
public sealed record SkinTrackRow(SkinTrackStop[] Stops, int TargetIndex, int Before, int Now)
{
    public SkinTrackStop Target => Stops[TargetIndex];
    public bool IsReached => Now >= SkinTrack.Full;

    /// <param name="reached">Prizes reached so far on the whole track.</param>
    public static SkinTrackRow Build(int reached, int before, int now)
    {
        var set = Configs.Tormel.SkinProgressionTrackSet;
        var isContinuous =
            Configs.Tormel.SkinsProgressionTrackMode == SkinsProgressionTrackMode.Continuous;
        // One that was reached stays in sight; the others follow it.
        var first = isContinuous ? Math.Max(reached - 1, 0) % set.Length : 0;
        var target = ((reached - first) % set.Length + set.Length) % set.Length;
        var window = Enumerable
            .Range(0, set.Length)
            .Select(i => set[(first + i) % set.Length])
            .ToArray();
        return new(AddSkins(window, target), target, before, now);
    }

    static SkinTrackStop[] AddSkins(ProgressionTrackElementData[] window, int target)
    {
        var next = SkinTrack.ChooseSkin();
        if (next == null)
            return
            [
                .. window.Select(static stop => new SkinTrackStop(
                    stop.Type == ProgressionTrackElementType.Skin
                        ? Configs.Tormel.SkinProgressionSkinReplacement
                        : stop,
                    null
                )),
            ];
        var all = SkinService.GetAllSkinsByType(SkinUnlockType.Progress);
        var place = Array.FindIndex(all, skin => skin.Id == next.Id);
        var before = window.Take(target).Count(IsSkin);
        return
        [
            .. window.Select((stop, i) => new SkinTrackStop(stop, IsSkin(stop) ? SkinAt(i) : null)),
        ];

        // The next skin stands at the first place for skins from the target on.
        SkinData? SkinAt(int i)
        {
            var away = window.Take(i).Count(IsSkin) - before;
            return away == 0 ? next : all.ElementAtOrDefault(place + away);
        }
    }

    static bool IsSkin(ProgressionTrackElementData stop) =>
        stop.Type == ProgressionTrackElementType.Skin;
}
