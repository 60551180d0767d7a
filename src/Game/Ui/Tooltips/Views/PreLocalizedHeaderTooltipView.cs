/*
 * Writes finished texts to two labels and switches off a label whose text is null or empty.
 */
namespace Pallmere.Game.Ui;

public sealed class PreLocalizedHeaderTooltipView : GameTooltipView
{
    [UiRef] public Label Headline = null!;
    [UiRef] public Label Description = null!;

    public static void SetKeyOrDisable(Label target, string? text)
    {
        target.Text = text ?? "";
        target.SceneObject.ActiveSelf = !string.IsNullOrEmpty(text);
    }

    protected override void Fill()
    {
        // Extra has to be of this type, as there are no default texts.
        var texts = (TooltipPreLocalizedTextData)Extra!;
        SetKeyOrDisable(Headline, texts.HeadlineText);
        SetKeyOrDisable(Description, texts.DescriptionText);
    }
}
