/*
 * Carries out decisions on the merge board by dragging pieces and clicking its buttons. Each
 * action first goes through OpenBench, which leaves an open board alone and otherwise returns to
 * the HUD before opening it. Pieces are found by cell or by entity id, and the outcome is read
 * from _done through IsDone.
 */
using Pallmere.Design;
using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Play.Tests;

// This part uses the merge board.
internal sealed partial class Hands
{
    private IEnumerator OpenBench()
    {
        if (_player.IsOpen<MergeTwoGameView>())
            yield break;
        yield return BackToHud();
        yield return _player.OpenBench();
        // Forgets actions that were executed on the way to the board, so they can't make IsDone
        // true too early.
        _done.Clear();
    }

    private IEnumerator Merge(BoardPosition from, BoardPosition to)
    {
        yield return OpenBench();
        yield return _player.Drag(_player.PieceAt(from.X, from.Y), _player.PieceAt(to.X, to.Y));
    }

    private IEnumerator Rummage(EntityId piece)
    {
        yield return OpenBench();
        // The second click is left out if the first already caused the action, so the piece isn't
        // used twice.
        for (var click = 0; click < 2 && !IsDone; click++)
        {
            yield return _player.Click(_player.Bench.BoardItemViews[piece]);
            yield return _player.Wait(0.3f);
        }
    }

    private IEnumerator Deliver(EntityId task)
    {
        yield return OpenBench();
        yield return _player.Wait(1);
        var view = _player.Bench.TaskView;
        var button = _player.Bench.TaskView.FindTaskView(task)!.DeliverButton;
        // Scrolls until the button can be hit, but at most 20 times; the click below is tried in
        // either case.
        for (var turn = 0; turn < 20 && !Player.IsHit<Control>(button.SceneObject); turn++)
        {
            // Only the sign of the distance counts. In a horizontal list with the button 300 to
            // the right, way.X is 300 and the wheel turns by -1.
            var way = Player.PlaceOf(button.SceneObject) - Player.PlaceOf(view.SceneObject);
            yield return _player.Wheel(view.SceneObject, MathF.Sign(view.TaskScrollRect.Vertical ? way.Y : -way.X));
        }

        yield return _player.Click(button);
        yield return _player.Wait(2);
    }

    private IEnumerator ThrowAway(EntityId piece)
    {
        yield return OpenBench();
        yield return _player.Click(_player.Bench.BoardItemViews[piece]);
        yield return _player.Wait(0.3f);
        yield return _player.Click(_player.Bench.SelectionInfoView.DestroyItemButton);
    }

    private IEnumerator TakeGift()
    {
        yield return OpenBench();
        yield return _player.Click(_player.Bench.PendingGiftsView.ClaimNextPendingGiftButton);
    }
}
