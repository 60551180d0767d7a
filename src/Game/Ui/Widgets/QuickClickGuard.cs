namespace Pallmere.Game.Ui;

/// <summary>For what appears under the pointer: the second click of a double click was meant for what lay there before.</summary>
public sealed class QuickClickGuard : Component, IPressHandler
{
    private const float Seconds = 0.5f;

    private double _shownAt;

    public bool LetsClicksThrough => Time.Now - _shownAt >= Seconds;

    public void OnPointerDown(PointerData pointer) => pointer.MayClick &= LetsClicksThrough;

    public void OnPointerUp(PointerData pointer) { }

    protected override void OnEnabled() => _shownAt = Time.Now;
}
