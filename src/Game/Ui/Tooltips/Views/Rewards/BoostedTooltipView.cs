namespace Pallmere.Game.Ui;

/// <param name="BaseLocaKey">The key of the label for the amount without boosts.</param>
/// <param name="BuildingBoostData">The amounts that each building or character adds.</param>
public readonly record struct BoostedTooltipViewData(
    string? BaseLocaKey, int BaseAmount, Key ZoneType, Dictionary<Key, BoostData> BuildingBoostData)
{
    public IEnumerable<(Key Source, int Amount)> Boosts
    {
        get
        {
            var type = ZoneType;
            return BuildingBoostData.Select(entry => (entry.Key, Amount: entry.Value.SkillBoostData?.GetValueOrDefault(type) ?? 0))
                .Where(static boost => boost.Amount != 0);
        }
    }
}

/// <summary>Shows which buildings and characters add how much to a reward.</summary>
public sealed class BoostedTooltipView : HeadedTooltipView
{
    [UiRef] public UiPooledItemsHandler TextIconParent = null!;
    public Color BoostedColor;

    protected override void Fill()
    {
        base.Fill();
        var data = (BoostedTooltipViewData)Extra!;
        TextIconParent.DespawnAll();
        AddLine(data.BaseLocaKey == null ? "" : Loca.GetText(data.BaseLocaKey), $"{data.BaseAmount}");
        foreach (var (source, amount) in data.Boosts)
            AddLine(Loca.GetText("ui.tooltip.skill", UiLoca.NameOf(source)), TextUtils.GetFormattedRichText($"+{amount}", BoostedColor));

        void AddLine(string name, string number)
        {
            var line = TextIconParent.Spawn<TextIconPanel>();
            line.NumberValue.HasTags = true;
            line.MainNameTextMesh.Text = name;
            line.NumberValue.Text = number;
            line.Icon.ZoneType = data.ZoneType;
        }
    }
}
