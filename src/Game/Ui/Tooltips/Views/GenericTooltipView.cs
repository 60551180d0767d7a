namespace Pallmere.Game.Ui;

/// <summary>A tooltip with a single text, whose key comes from a <see cref="TranslationKey"/>.</summary>
public sealed class GenericTooltipView : GameTooltipView
{
    [UiRef] public LocalizedMeshText Text = null!;

    protected override void Fill() => Text.Key = ((TranslationKey)Extra!).Key;
}
