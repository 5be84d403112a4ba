public sealed class FilmParam
{
    /// <summary>Whether the player gets something for watching.</summary>
    public bool Pays = true;

    /// <summary>Called when the film has run to its end.</summary>
    public required Action Watched;

    /// <summary>Called once when the film has closed, with whether it was watched to its end.</summary>
    public required Action<bool> Closed;
}

/// <summary>The page that shows a short advertising film of a shop in the city. A player who leaves before the end gets nothing.</summary>
public sealed class FilmUI : BaseUI
{
    public const string Path = Assets.Root + "Prefabs/Ads/FilmUI.prefab";
    const float Length = 7;

    /// <summary>The films. Each time the page opens, it shows the next one.</summary>
    public List<SceneObject> m_Films = [];
    public Label m_Left = null!;
    public Slider m_Progress = null!;

    /// <summary>
    /// The buttons that close the film: a cross before its end, then one that takes the reward, because a cross would look like giving the reward up.
    /// </summary>
    public SceneObject m_Leave = null!, m_Take = null!;

    static int s_next;
    FilmParam? m_Film;
    float m_End;
    bool m_Watched;

    protected override void BeforeActive(object?[] param)
    {
        base.BeforeActive(param);
        m_Film = (FilmParam)param[0]!;
        (m_Watched, m_End) = (false, Time.Now + Length);
        m_Left.Text = "";
        ShowEarned(false);
        int shown = s_next++ % m_Films.Count;
        foreach (var (i, film) in m_Films.Index()) film.SetActive(i == shown);
    }

    protected override Promise WillOpen(object?[] param) => AwaitPlayAnimation("Open");

    protected override Promise WillClose(object?[] param) => AwaitPlayAnimation("Close");

    protected override void Update()
    {
        if (m_Film == null) return;
        float left = Math.Max(0, m_End - Time.Now);
        m_Progress.Value = 1 - left / Length;
        if (m_Film.Pays) m_Left.Text = left > 0 ? App.LocalizeManager.GetText("film_left", MathF.Ceiling(left)) : App.LocalizeManager.GetText("film_over");
        if (left > 0 || m_Watched) return;
        m_Watched = true;
        if (m_Film.Pays)
        {
            App.AudioPlayer.PlaySound("game_unlock.ogg");
            ShowEarned(true);
        }
        m_Film.Watched();
    }

    void ShowEarned(bool earned)
    {
        m_Take.SetActive(earned);
        m_Leave.SetActive(!earned);
        m_Progress.Object.SetActive(!earned);
    }

    protected override void OnClick(Button button) => App.GameUIManager.HideWidget(Path);

    /// <summary>Reports the end of the film here, because another widget can close this one, too.</summary>
    protected override void DidClose(object?[] param)
    {
        base.DidClose(param);
        var film = m_Film;
        m_Film = null;
        film?.Closed(m_Watched);
    }
}
