/*
 * Stores the tooltip data, lets the subclass write its widgets through Fill, and only then runs
 * the base initialisation. Subclasses read their input through the properties here, which go to
 * TooltipData or the services on each access. ShowText and ShowRewards are shared ways to fill
 * widgets, and Hide works by publishing a message.
 */
namespace Pallmere.Game.Ui;

/// <summary>A tooltip of the game. It is filled first and then placed.</summary>
public abstract class GameTooltipView : TooltipView
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;

    protected Key ZoneType => TooltipData.ZoneType;

    protected object? Extra => TooltipData.ToolTipAdditionalData;

    protected IZonePlayerInfo Player => InfoService.Player;

    protected IZoneStageDataProvider Stage => InfoService.Stage;

    protected DateTime Now => TimeService.GetDateTimeNow();

    public override void SetInitialData(IUiData? data)
    {
        // Has to come before Fill, which reads its input through TooltipData.
        TooltipData = (TooltipData)data!;
        Fill();
        base.SetInitialData(data);
    }

    /// <summary>Shows a text, or hides its line if there is none.</summary>
    protected static void ShowText(LocalizedText label, string? key, params object?[]? parameters)
    {
        // The result also guards the use of key! below, as key may be null.
        label.SceneObject.ActiveSelf = Loca.HasKey(key);
        if (label.SceneObject.ActiveSelf)
            label.Set(key!, parameters);
    }

    protected static void ShowRewards(IReadOnlyList<ImageWithNumber> widgets, IReadOnlyList<ZoneIntData> rewards) =>
        widgets.ShowEach(rewards, static (widget, reward) =>
        {
            widget.SetZoneType(reward.ZoneType);
            widget.SetCustomText($"{reward.Value}");
        });

    protected abstract void Fill();

    protected void Hide() => MessageHub.Publish(new HideTooltipAction());
}
