namespace Pallmere.Game.Player;

public interface IAccountService : IBaseService
{
    /// <summary>Called after each login, for platforms whose maker assigns an id to the device.</summary>
    void UpdateIdfv();

    /// <summary>Asks a guest before leaving the farm, because nobody can come back to it. All other players can leave at once.</summary>
    void LeaveFarm(Action onLeave, Action onStay);

    /// <summary>Asks the player before a new farm replaces the one whose login the server refuses.</summary>
    void ReplaceFarm(Action onReplace, Action onTryAgain);
}

/// <inheritdoc cref="IAccountService"/>
public sealed class AccountService : BaseService, IAccountService
{
    private const string FarmerKey = "LastFarmerName";
    private const string LevelKey = "LastFarmLevel";

    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public INetworkService NetworkService = null!;
    [Install] public ILocalPersistenceService LocalPersistenceService = null!;
    [Install] public ISystemPopupService SystemPopupService = null!;

    /// <summary>None of the game's platforms has such an id.</summary>
    public void UpdateIdfv() { }

    public void LeaveFarm(Action onLeave, Action onStay)
    {
        if (NetworkService.SessionInfo is { Guest: true })
            Ask("ui.account.leaveFarm", "ui.account.stay", onStay, "ui.account.leave", onLeave);
        else
            onLeave();
    }

    public void ReplaceFarm(Action onReplace, Action onTryAgain) =>
        Ask("ui.account.replaceFarm", "ui.GenericNotifications.retryButtonText", onTryAgain, "ui.save.newFarm", onReplace);

    protected override void StartService()
    {
        MessageHub.Subscribe<ReadyToPlayEvent>(_ => RememberFarm(), this);
        MessageHub.Subscribe<ZoneCharacterNameChangedEvent>(_ => RememberFarm(), this);
        MessageHub.Subscribe<ZoneCharacterLevelUpInfoEvent>(_ => RememberFarm(), this);
    }

    protected override void StopService() => MessageHub.UnsubscribeAll(this);

    /// <summary>Stores what describes the farm, because it can't be loaded when its login is refused.</summary>
    private void RememberFarm()
    {
        if (NetworkService.PermanentlyOffline)
            return;
        LocalPersistenceService.SetString(FarmerKey, InfoService.Player.Customization.CharacterName, usePrefix: false);
        LocalPersistenceService.SetInt(LevelKey, InfoService.Player.LevelXp.Level, usePrefix: false);
    }

    private void Ask(string question, string green, Action onGreen, string red, Action onRed)
    {
        var farmer = LocalPersistenceService.GetString(FarmerKey, "", usePrefix: false);
        var level = LocalPersistenceService.GetInt(LevelKey, 1, usePrefix: false);
        object[] farm = [farmer != "" ? farmer : Loca.GetText("DefaultPlayerName.f"), level];
        SystemPopupService.OpenGenericPopup(new(null, question, green, red, onGreen, onRed, farm, IsRedFinal: true));
    }
}
