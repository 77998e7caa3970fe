/** What somebody could send who means harm, among what people do write. */
export const LETTER = `<!--[if gte mso 9]><xml></xml><![endif]--><h2>Trip to the lake</h2>
<script>hacked = 1</script><style>* { display: none }</style><iframe src="javascript:parent.hacked = 1"></iframe>
<p onclick="hacked = 1">Bring <b>boots</b>, a <i>map</i> &amp; caf&eacute; money. <a href="javascript:hacked = 1">Win</a>
<a href=" java&#10;script:hacked = 1">a prize</a>, or see <a href="https://school.example/trip">the plan</a>.</p>
<img src="javascript:hacked = 1"><img src=x onerror="hacked = 1"><svg onload="hacked = 1"></svg>
<img src="${window.location.origin}/resize/200x200/a/Lake.png" alt="The lake">
<img alt="A stamp" src="data:image/svg+xml,%3Csvg xmlns='http://www.w3.org/2000/svg' width='40' height='20' onload='parent.hacked = 1'/%3E"><p>For depth &lt; 2 m, and x < y:</p>
<ol start="2"><li>Swim<ul><li>in pairs, and never further than the red buoy, which the guard can see</li></ul></li><li><p>Dry</p></li></ol>
<table><tr><th>Day</th><th>Leaves</th><th>Back</th><th>Bus</th></tr><tr><td>Monday</td><td>8:00</td><td>17:30</td><td>12</td></tr></table>`;
