// The left hand: it holds the long guns, and it loads all of them. Short guns borrow the shotgun's.
public sealed partial class GunPicture
{
    const int ArmLook = 2819031;

    /// <summary>From where a borrowed arm is out of the picture to where its fist is at the barrel's middle.</summary>
    static readonly Vector2 s_away = new(-60, -560);

    /// <summary>In the fist.</summary>
    static readonly Vector2 s_fist = new(136, 112 + 40);

    /// <summary>How far the hand is from where it rests.</summary>
    public Vector2 Hand;

    /// <summary>1 while it holds the next round.</summary>
    public float Held;

    Image? _hand, _round;
    Vector2 _handHome;

    void AddRound(GunPoints.Gun gun)
    {
        _round = new SceneObject("round", Rect, ui: true).AddComponent<Image>();
        _round.PointerTarget = false;
        _round.Sprite = App.GameResManager.HasRes(RoundOf(gun)) ? App.GameResManager.GetRes<Sprite>(RoundOf(gun)) : null;
        _round.Rect.SizeDelta = new(120, 120);
        _round.Rect.LocalEuler = new(0, 0, -28);
        _layers.Add(_round);
    }

    static string RoundOf(GunPoints.Gun gun) => $"{Folder}round_{1000001 + gun.looks[0] / 10 % 10 * 1000}.png";

    void TakeHand(GunPoints.Gun gun)
    {
        _hand = _layers.Find(layer => layer.Object.Name == "fore");
        if (_hand == null)
        {
            AddRound(gun);
            Add(ArmLook, "fore", new());
            _hand = _layers[^1];
            _handHome = s_points!.Middle + s_away;
        }
        else _handHome = _hand.Rect.AnchoredPosition;
        (Hand, Held, Open) = (default, 0, 0);
    }

    /// <summary>A hand that pumps has been moved by that already.</summary>
    void MoveHand()
    {
        if (_hand == null || _round == null) return;
        bool pumps = _parts.Exists(part => part.Image == _hand);
        _hand.Rect.AnchoredPosition = (pumps ? _hand.Rect.AnchoredPosition : _handHome) + Hand;
        var middle = _hand.Rect.AnchoredPosition + (new Vector2(0.5f) - _hand.Rect.Pivot) * _hand.Rect.SizeDelta;
        _round.Rect.AnchoredPosition = middle + s_fist;
        _round.Object.SetActive(Held > 0 && _round.Sprite != null);
    }
}
