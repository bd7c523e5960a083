/*
 * Lets a developer change the current season by hand: its token and level totals, booster, end
 * date and popups. Pass is looked up anew at each call, so without a current season the two totals
 * read 0 and whatever goes through it does nothing. The setters overwrite a total, while the Add
 * methods leave the total alone and create a grant entity instead.
 */
using Tormel.Game.Base.Developer;
using Tormel.Game.Features.BattlePass.Season;

namespace Tormel.Game.Features.BattlePass;

/// <summary>Tools for the season that is on.</summary>
public sealed class BattlePassThemeCheats : ICorvaneDebugOption
{
    static BattlePassEntity? Pass => BattlePassService.Current;

    public int ActiveBattlePassTokenAmount
    {
        get => Pass?.battlePassTokenAmount.Value ?? 0;
        set => Pass?.ReplaceBattlePassTokenAmount(value);
    }

    public int BattlePassLevel
    {
        get => Pass?.battlePassLevel.Value ?? 0;
        set => Pass?.ReplaceBattlePassLevel(value);
    }

    public void Add100BattlePassTokens() => Add(100);

    public void Add10BattlePassTokens() => Add(10);

    public void ResetBattlePassToken() => ActiveBattlePassTokenAmount = 0;

    public void StartBooster()
    {
        if (Pass is { } pass)
            BattlePassService.GiveBooster(pass);
    }

    /// <summary>Its end can be looked at.</summary>
    public void SetBattlePassCountdownTo10Seconds()
    {
        if (Pass is not { } pass)
            return;
        // The cast drops the fraction, so slightly less than ten seconds may remain: at 1000.7 the
        // end becomes 1010, which is 9.3 seconds away.
        var end = Host.Current.Clock.UtcNow.AddSeconds(10) - DateTime.UnixEpoch;
        pass.ReplaceBattlePassPlayerEndDate((long)end.TotalSeconds);
    }

    public void IntroPopup()
    {
        if (Pass is { } pass)
            BattlePassService.ShowIntroPopup(pass);
    }

    public void MainScreenPopup()
    {
        if (Pass is { } pass)
            BattlePassService.ShowMainScreen(pass, "");
    }

    /// <summary>From the next start on, seasons are new to the player.</summary>
    public void ForgetMainScreens()
    {
        foreach (var pass in Contexts.sharedInstance.battlePass.GetAllBattlePasses())
        {
            // SeasonPopups plans an introduction only when a pass is added and this flag is off,
            // so the flag has to be saved to count at the next start.
            pass.isBattlePassScreenSeen = false;
            pass.Save();
        }
    }

    static void Add(int tokens)
    {
        if (Pass is not { } pass)
            return;
        // The grant names its season by id, not by a reference to the pass.
        var grant = Contexts.sharedInstance.battlePass.CreateEntity();
        grant.AddBattlePassId(pass.battlePassId.Value);
        grant.AddBattlePassGrantTokens(tokens);
    }
}
