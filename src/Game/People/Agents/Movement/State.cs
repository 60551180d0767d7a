namespace Pallmere.Game.People;

public abstract class State<T>
{
    public T Data { get; set; } = default!;

    public virtual void Start() { }

    /// <returns>True to stay in the state, even if a transition is possible.</returns>
    public abstract bool Update();

    public virtual void Finished() { }
}
