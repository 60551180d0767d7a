namespace Pallmere.Game.Ui;

public sealed class TooltipServiceState : IServiceData
{
    /// <summary>The tooltip that was opened last. It may be closed by now.</summary>
    public UiViewType? CurrentTooltip { get; set; }

    public TooltipView? TooltipView { get; set; }

    public EntityId TooltipReferenceId { get; set; }

    public int TooltipPointer { get; set; } = HideTooltipEvent.InvalidPointerId;

    public bool Persistent { get; set; }
}

/// <summary>Keeps at most one tooltip open, and closes it when its finger is lifted or the player presses outside it.</summary>
public sealed class TooltipService : BaseService<TooltipServiceState>, ITooltipService
{
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public ITickProvider TickProvider = null!;
    [Install] public IUiServiceWrapper UiService = null!;

    /// <summary>Converts the number of a pointer. Fingers keep their numbers, and the mouse's buttons are counted from 0.</summary>
    public static int ToTooltipPointer(int pointer) => pointer < 0 ? ~pointer : pointer;

    /// <summary>Opens a tooltip. While one about an entity is open, a request for another entity is ignored.</summary>
    public void ShowTooltip(ShowTooltipAction action)
    {
        if (State.TooltipView != null)
        {
            if (State.TooltipReferenceId != action.TooltipData.ReferenceId)
                return;
            HideTooltip(HideTooltipEvent.InvalidPointerId);
        }
        else if (State.CurrentTooltip is { } loading && loading != action.TooltipType)
        {
            UiService.CloseUi(loading);
        }

        State.CurrentTooltip = action.TooltipType;
        State.TooltipPointer = action.TooltipData.PointerId;
        State.Persistent = action.TooltipData.Persistent;
        UiService.OpenUi(action.TooltipType, action.TooltipData);
        MessageHub.Publish(new ShowTooltipEvent(action.TooltipType, action.TooltipData));
    }

    public void RegisterTooltip(TooltipView view, EntityId referenceId)
    {
        State.TooltipView = view;
        State.TooltipReferenceId = referenceId;
        TickProvider.Subscribe(CheckForUserInput, SubscriptionOrigin.System);
    }

    public void HideTooltip(int pointerId)
    {
        if (State.CurrentTooltip != null)
            UiService.CloseUi(State.CurrentTooltip);
        State.TooltipView = null;
        State.TooltipReferenceId = EntityId.Invalid;
        State.TooltipPointer = HideTooltipEvent.InvalidPointerId;
        State.Persistent = false;
        TickProvider.Unsubscribe(CheckForUserInput);
        MessageHub.Publish(new HideTooltipEvent(pointerId));
    }

    protected override void StartService()
    {
        MessageHub.Subscribe<ShowTooltipAction>(ShowTooltip, this);
        MessageHub.Subscribe<HideTooltipAction>(OnHideTooltip, this);
    }

    protected override void StopService()
    {
        MessageHub.UnsubscribeAll(this);
        HideTooltip(HideTooltipEvent.InvalidPointerId);
    }

    private void OnHideTooltip(HideTooltipAction action) => HideTooltip(HideTooltipEvent.InvalidPointerId);

    private void CheckForUserInput(float deltaTime)
    {
        // Code that closes all screens also closes the tooltip. Otherwise it goes together with what it is about.
        if (State.TooltipView is not { IsRunning: true } view || view.TooltipData.Target is { SceneObject.IsActive: false })
            HideTooltip(HideTooltipEvent.InvalidPointerId);
        else if (State.Persistent)
            HideOnPressBeside(view);
        else if (State.TooltipPointer >= 0 && !InputQueue.IsMousePresent && !InputQueue.IsHeld(State.TooltipPointer))
            HideTooltip(HideTooltipEvent.InvalidPointerId);
    }

    private void HideOnPressBeside(TooltipView tooltip)
    {
        foreach (ref readonly var input in InputQueue.Current)
        {
            if (input is not { Kind: InputKind.PointerDown, Pointer: not PointerId.MiddleMouse }
                || tooltip.Panel.Rect.Contains(tooltip.Panel.ToElement(input.Position))
                || !PointerModule.Current.CanAnswer(tooltip.SceneObject))
            {
                continue;
            }

            HideTooltip(ToTooltipPointer(input.Pointer));
            return;
        }
    }
}
