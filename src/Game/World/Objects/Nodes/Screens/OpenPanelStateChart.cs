namespace Pallmere.Game.World;

/// <summary>Requests a side panel about the object. The node doesn't wait for the panel, which can close without a message.</summary>
public sealed class OpenPanelStateChart() : BaseActionStateChart("OpenPanel")
{
    public required UiViewType PanelType { get; init; }

    protected override void Act() => MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(PanelType, new EntityViewData(EntityId)));
}
