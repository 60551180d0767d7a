namespace Pallmere.Game.Ui;

/// <summary>
/// For what comes unasked, or asks for diamonds: its first half second takes no click at all. Any control refuses the rest of a double
/// click that began before it came.
/// </summary>
public sealed class QuickClickGuard : Component, IPressHandler
{
    private const float Seconds = 0.5f;

    private double _shownAt;

    public bool LetsClicksThrough => Time.Now - _shownAt >= Seconds;

    public void OnPointerDown(PointerData pointer) => pointer.MayClick &= LetsClicksThrough;

    public void OnPointerUp(PointerData pointer) { }

    protected override void OnEnabled() => _shownAt = Time.Now;
}
