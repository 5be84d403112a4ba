namespace Drawing.Motifs;

public static class Toys
{
    /// A spinning top whose handle is a fuse. `turn` is how far it has turned. `marks` draws on its golden stripe.
    public static void SpinningTop(this Canvas canvas, double turn = 0, Action? marks = null)
    {
        const string Body = "M-100,-18 C-98,36 -30,60 -8,96 C-4,106 4,106 8,96 C30,60 98,36 100,-18 Z";
        canvas.Glossy(Body, Soft("#EF6F86", "#D9456E"), shadow: 14, inside: Stripe);
        canvas.Flat(Oval(0, -20, 102, 42), "#FFE3E0");
        using (canvas.Stretched(1, .4, 0, -20))
            canvas.Stroke(Spiral(0, 0, 8, 88, 2.26, start: 10 + turn), "#8A3F9E", 10);
        canvas.Cord(Line((0, -24), (0, -76)), Amber, 22);

        void Stripe()
        {
            canvas.Fill("M-100,10 C-60,50 60,50 100,10 V34 C50,66 -50,66 -100,34 Z", Gold);
            marks?.Invoke();
        }
    }
}
