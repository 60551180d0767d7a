namespace Pallmere.Game.Ui;

/// <summary>A tooltip that begins with a name and a description. They are those of its type, unless a subclass sets others.</summary>
public abstract class HeadedTooltipView : GameTooltipView
{
    [UiRef] public LocalizedMeshText Headline = null!;
    [UiRef] public LocalizedMeshText Description = null!;

    protected override void Fill()
    {
        ShowHeader(UiLoca.LocaName(ZoneType), UiLoca.LocaDescription(ZoneType));
        if (InfoService.ExplainMissingTask(ZoneType) is { } reason)
            Description.Set(reason.Key, [reason.Quest]);
    }

    protected void ShowHeader(
        string headline, string? description, string? headlineParameter = null, object?[]? descriptionParameters = null)
    {
        Headline.SceneObject.ActiveSelf = true;
        Headline.Set(headline, headlineParameter == null ? null : [headlineParameter]);
        ShowText(Description, description, descriptionParameters);
    }
}
