namespace Pallmere.Game.World;

/// <summary>Shows the keys that a chest needs, how many of them the player has, and where to get more.</summary>
public sealed class RequiredKeysView : Component
{
    public Color MissingTextColor;
    public Color NeededTextColor;

    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public IPallmereTooltipService PallmereTooltipService = null!;

    [UiRef] public TooltipGoodView[] RequiredKeyViews = [];

    public void Show(IReadOnlyList<ZoneIntData> keys) => RequiredKeyViews.ShowEach(keys, (line, key) =>
    {
        var owned = InfoService.Player.Items.GetAmount(key.ZoneType, TimeService.GetDateTimeNow());
        line.Init(key, owned, owned >= key.Value ? NeededTextColor : MissingTextColor);
        line.GuidanceIcon.ActiveSelf = !ZoneKeyLookUp.IsInGroup(key.ZoneType, ZoneTypeNames.Group.NoGuidance);
        PallmereTooltipService.SetupTooltipGuidance(key.ZoneType, line.TooltipSource);
    });
}
