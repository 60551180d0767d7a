/*
 * Fills a TooltipSource with the screen, type and additional data that suit a reward, a guided
 * item or a boost; it opens nothing itself. A list with one reward, or a milestone whose one
 * reward has a suitable archetype, goes on to the overload for a single key. That overload picks a
 * screen by archetype and then lets SetFragmentTooltip or SetEnergyPassTooltip refine the result.
 * The service keeps no state between calls, so whatever a path does not set stays in the source as
 * the caller left it.
 */
namespace Pallmere.Game.Ui;

/// <inheritdoc cref="IPallmereTooltipService"/>
public sealed class PallmereTooltipService : BaseService, IPallmereTooltipService
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;

    public required UiViewType GenericInfoTooltip { get; init; }

    /// <summary>The tooltip with a line that tells how to get the item.</summary>
    public required UiViewType GenericInfoTooltipInfo { get; init; }
    public required UiViewType LimitedProductionTooltip { get; init; }
    public required UiViewType AutoProductionTooltip { get; init; }
    public required UiViewType GiftableTreasureTooltip { get; init; }
    public required UiViewType BuildableTreasureTooltip { get; init; }
    public required UiViewType GenericRewardTooltip { get; init; }
    public required UiViewType MilestoneTooltip { get; init; }
    public required UiViewType CostumeTooltip { get; init; }
    public required UiViewType GuidanceTooltip { get; init; }
    public required UiViewType ScreenTransitionTooltipView { get; init; }

    private IZoneGoldenPassEventInfo Pass => InfoService.Player.GoldenPassEvents;

    public void SetupTooltipSourceForReward(Key reward, TooltipSource source)
    {
        var archetype = ZoneKeyLookUp.GetArchetype(reward);
        source.TooltipView = archetype switch
        {
            ZoneArchetype.LimitedProductionBuildingType => LimitedProductionTooltip,
            ZoneArchetype.AutoProduction => AutoProductionTooltip,
            ZoneArchetype.GiftableTreasure => GiftableTreasureTooltip,
            ZoneArchetype.CharacterCustomization => CostumeTooltip,
            ZoneArchetype.BuildableTreasure => BuildableTreasureTooltip,
            _ => GenericInfoTooltip,
        };
        // Must follow the switch, because both helpers may replace the screen chosen there: a
        // fragment first gets GenericInfoTooltip and then the screen of its building.
        if (archetype == ZoneArchetype.FragmentType)
            SetFragmentTooltip(reward, source);
        else
            SetEnergyPassTooltip(reward, source);
    }

    public void SetupTooltipSourceForReward(IReadOnlyList<ZoneIntData> rewards, TooltipSource source)
    {
        if (rewards is [var only])
        {
            SetupTooltipSourceForReward(only.ZoneType, source);
        }
        else
        {
            // An empty list comes here too, since the pattern above needs exactly one reward. The
            // spread builds a new list, so later changes to the caller's list don't reach the
            // tooltip.
            source.TooltipView = GenericRewardTooltip;
            source.ToolTipAdditionalData = new MilestoneTooltipViewData(Rewards: [.. rewards]);
        }

        if (rewards is [var first, ..])
            source.ZoneTypeSource = first.ZoneType;
    }

    public void SetupTooltipMilestone(IReadOnlyList<ZoneIntData> rewards, TooltipSource source, MilestoneTooltipViewData milestone)
    {
        // Set before the branch so that both screens have it. The reward path replaces it only for
        // the energy pass keys, since fragments don't pass the test below.
        source.ToolTipAdditionalData = milestone;
        // The "or" patterns all belong to the archetype test, so each of them also needs the list
        // to hold exactly one reward. A lone Decoration passes and gets GenericInfoTooltip from
        // the switch; two decorations get MilestoneTooltip.
        if (rewards is [var only] && ZoneKeyLookUp.GetArchetype(only.ZoneType) is ZoneArchetype.LimitedProductionBuildingType
            or ZoneArchetype.AutoProduction or ZoneArchetype.GiftableTreasure or ZoneArchetype.CharacterCustomization or ZoneArchetype.Decoration)
        {
            SetupTooltipSourceForReward(only.ZoneType, source);
        }
        else
        {
            source.TooltipView = MilestoneTooltip;
        }
    }

    public void SetupTooltipGuidance(Key type, TooltipSource source)
    {
        // Types in the NoGuidance group get the plain, non-persistent tooltip. The next line reads
        // this flag, so the order matters.
        source.IsPersistent = !ZoneKeyLookUp.IsInGroup(type, ZoneTypeNames.Group.NoGuidance);
        source.TooltipView = source.IsPersistent ? GuidanceTooltip : GenericInfoTooltip;
        source.ZoneTypeSource = type;
    }

    public void SetupBoostTooltipSource(
        TooltipSource source, UiViewType? screenTransition, Key building, Key? assignedNpc, ZoneArchetype boostType, string boostEffectText)
    {
        // Key.None counts as unassigned, like null. Reading assignedNpc!.Value below relies on
        // that: a null must end up as false here.
        var isAssigned = assignedNpc.GetValueOrDefault() != Key.None;
        // A boost type without texts leaves the source untouched.
        if (BoostKeys(boostType, isAssigned) is not var (headline, description))
            return;
        var isBuddy = boostType == ZoneArchetype.BuddyDropBoost;
        // The description takes the helper's name first, then the effect text for a buddy boost or
        // the building's name for the others. Without a helper there are no arguments, which is
        // why most boosts have a separate unassigned text.
        object?[]? arguments = isAssigned ? [UiLoca.NameOf(assignedNpc!.Value), isBuddy ? boostEffectText : UiLoca.NameOf(building)] : null;
        source.ZoneTypeSource = building;
        // A buddy boost gets no button, even if the caller names a screen.
        if (screenTransition == null || isBuddy)
        {
            source.TooltipView = GenericInfoTooltip;
            source.ToolTipAdditionalData = new OverrideTextTooltipViewData(headline, description, null, arguments);
            return;
        }

        source.TooltipView = ScreenTransitionTooltipView;
        source.ToolTipAdditionalData = new ScreenTransitionTooltipUiData(
            headline, description, arguments, screenTransition,
            new NpcGachaTownhallDetailScreenData(building, FromOverviewScreen: false, boostType));
    }

    private static (string Headline, string Description)? BoostKeys(ZoneArchetype boostType, bool isAssigned) => boostType switch
    {
        ZoneArchetype.BuddyDropBoost => ("AssignmentTooltip.BuddyUpBoostHeadline", "AssignmentTooltip.BuddyUpBoostDescription"),
        ZoneArchetype.ProductionAdditionalResourceBoosts => ("AssignmentTooltip.RefundProductionHeadline",
            isAssigned ? "AssignmentTooltip.RefundProductionAssigned" : "AssignmentTooltip.RefundProductionUnassigned"),
        ZoneArchetype.ProductionAmountBoost => ("AssignmentTooltip.DoubleProductionHeadline",
            isAssigned ? "AssignmentTooltip.DoubleProductionAssigned" : "AssignmentTooltip.DoubleProductionUnassigned"),
        ZoneArchetype.ProcessSpeedBoost => ("AssignmentTooltip.ProcessSpeedHeadline",
            isAssigned ? "AssignmentTooltip.ProcessSpeedAssigned" : "AssignmentTooltip.ProcessSpeedUnassigned"),
        _ => null,
    };

    private static GenericHeaderTooltipViewData Amount(int value, string? hint = null) =>
        new() { HeadlineParameter = "", DescriptionParameter = $"{value}", HintLocaKey = hint };

    private void SetFragmentTooltip(Key fragment, TooltipSource source)
    {
        // The tooltip shows the building that the fragment belongs to, but under the fragment's
        // own name and description.
        var building = InfoService.GameDesign.Fragments.Get(fragment).Building;
        source.TooltipView = ZoneKeyLookUp.HasArchetypeType(building, ZoneArchetype.AutoProduction)
            ? AutoProductionTooltip
            : LimitedProductionTooltip;
        source.ZoneTypeSource = building;
        source.ToolTipAdditionalData = new OverrideTextTooltipViewData(UiLoca.LocaName(fragment), UiLoca.LocaDescription(fragment));
    }

    /// <summary>
    /// Handles three special keys and leaves the source unchanged for any other reward.
    /// </summary>
    private void SetEnergyPassTooltip(Key reward, TooltipSource source)
    {
        if (reward == Key.EnergyPassRewardsIcon)
            source.ToolTipAdditionalData = Amount(Pass.GetRewardItemCount(ZoneGoldenPassPassType.EnergyPass, Key.Energy));
        else if (reward == Key.EnergyPassRewardReduceRegenTime)
            SetEnergyBoostTooltip(source, Pass.IsRegenTimeReduced, static config => config.EnergyPassReducedRegenTimeAmount);
        else if (reward == Key.EnergyPassRewardIncreaseStorageCap)
            SetEnergyBoostTooltip(source, Pass.IsEnergyStorageCapIncreased, static config => config.EnergyPassIncreaseStorageCapAmount);
    }

    /// <summary>
    /// Shared by the two boosts of the pass: isInEffect tells whether the player already has the
    /// boost, and valueOf picks its number from the event's config. A value of 20 is shown as "20".
    /// </summary>
    private void SetEnergyBoostTooltip(TooltipSource source, Func<DateTime, bool> isInEffect, Func<ZoneGoldenPassEventConfig, int> valueOf)
    {
        var now = TimeService.GetDateTimeNow();
        var needsHint = !isInEffect(now);
        source.TooltipView = needsHint ? GenericInfoTooltipInfo : GenericInfoTooltip;
        // The number comes from the running event's config, so without an event there is none to
        // read and 0 is shown.
        if (!Pass.TryGetRunningEvent(now, out var running))
        {
            source.ToolTipAdditionalData = Amount(0);
            return;
        }

        // With an active event and an unlocked energy pass the hint is the buy requirement,
        // otherwise the unlock requirement. It is dropped if the boost is already in effect.
        var hint = Pass.HasActiveEvent() && Pass.IsEnergyPassUnlocked() ? "GpBuy.buyRequirement" : "GpBuy.unlockRequirement";
        source.ToolTipAdditionalData =
            Amount(valueOf(InfoService.GameDesign.GoldenPassEvents.Get(running.EventId)), needsHint ? hint : null);
    }
}
