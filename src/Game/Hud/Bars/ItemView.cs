/*
 * Pairs an item key with a picture and a number. Init sets the key and draws the first amount;
 * while the component is enabled, item events for that key make it read the amount again for the
 * current time.
 */
namespace Pallmere.Game.Hud;

/// <summary>Shows an item and how many of it the player has.</summary>
public sealed class ItemView : Component
{
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public IInfoService InfoService = null!;

    [UiRef] public ImageWithNumber ImageWithNumber = null!;

    private Key _type;

    public void Init(Key type)
    {
        _type = type;
        ImageWithNumber.SetZoneType(type);
        UpdateAmount();
    }

    public void UpdateAmount() => ImageWithNumber.SetAmount(InfoService.Player.Items.GetAmount(_type, TimeService.GetDateTimeNow()));

    protected override void OnEnabled() => MessageHub.Subscribe<ZoneItemAddedOrRemovedEvent>(OnItemChanged, this);

    protected override void OnDisabled() => MessageHub.UnsubscribeAll(this);

    private void OnItemChanged(ZoneItemAddedOrRemovedEvent change)
    {
        // A view whose key is None ignores each event, even one that carries None itself.
        if (_type != Key.None && change.ResourceType == _type)
            UpdateAmount();
    }
}
