namespace Pallmere.Game.Goods;

/// <summary>Shows the rewards of a rift, which come out of a chest one by one. A click shows all of them at once.</summary>
public sealed class EndRiftRewardScreenView : RewardCardsView
{
    private const int Shut = 0;
    private const int Open = 1;

    [UiRef] public ZoneType3dUI Chest = null!;
    [UiRef] public SceneObject OpenHint = null!;

    public AudioContainer? OpenChestSound;

    protected override void Present(RewardScreenViewData data)
    {
        Chest.TriggerActivity(Shut);
        OpenHint.ActiveSelf = true;
    }

    protected override void OpenContainer()
    {
        if (!Chest.IsLoaded)
            return;
        Chest.TriggerActivity(Open);
        OpenHint.ActiveSelf = false;
        AudioService.PlayAudio(OpenChestSound, 0, AudioChannel.Effects);
        CreateRewardViews();
        ShowNextCard();
    }

    protected override void SendOff(RewardScreenViewData data) =>
        FlyingResourceUtilities.Spawn(data.Rewards, (Rectangle)ClaimButton.Transform, MessageHub);
}
